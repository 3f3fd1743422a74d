import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';
import { loadProduct } from '@/services/product/loadProduct';
import { markAsSoldProduct2Service } from '@/services/product/productServices';

/**
 * Succeeds also if the item turns out to be sold: the response was lost, or an earlier one was and this call is refused.
 */
export async function markAsSold(productId: number, buyerId?: number): Promise<void> {
  try {
    await markAsSoldProduct2Service({ productId, buyerId });
  } catch (error) {
    const statusId = (await loadProduct(productId).catch(() => undefined))?.statusId;
    // Only a sale to a chosen buyer leads to a rating.
    if (buyerId ? statusId !== PRODUCT_STATUS.DA_BAN : !isSold(statusId)) {
      throw error;
    }
  }
}
