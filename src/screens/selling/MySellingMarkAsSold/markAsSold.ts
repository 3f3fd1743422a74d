import { type ApiError, isRejected } from '@/models/ApiError';
import type { ListChatInProductDetailModel } from '@/models/products';
import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';
import { loadProduct } from '@/services/product/loadProduct';
import { markAsSoldProduct2Service } from '@/services/product/productServices';

/** Absent for a sale outside the app. */
type Buyer = ListChatInProductDetailModel | undefined;

/** The latest sale of each item that got no answer. The backend doesn't tell to whom an item was sold. */
const unanswered = new Map<number, { buyer: Buyer }>();

/** Only a sale to a chosen buyer leads to a rating. */
async function isSoldTo(buyer: Buyer, productId: number): Promise<boolean> {
  const { statusId } = await loadProduct(productId);
  return buyer ? statusId === PRODUCT_STATUS.DA_BAN : isSold(statusId);
}

/** Resolves with the person to whom the item is sold: an earlier sale to somebody else may have reached the backend. */
export async function markAsSold(productId: number, buyer: Buyer): Promise<Buyer> {
  const earlier = unanswered.get(productId);
  if (earlier && (await isSoldTo(earlier.buyer, productId))) {
    unanswered.delete(productId);
    return earlier.buyer;
  }
  try {
    await markAsSoldProduct2Service({ productId, buyerId: buyer?.userId });
  } catch (error) {
    if (isRejected(error as ApiError)) {
      throw error;
    }
    unanswered.set(productId, { buyer });
    if (!(await isSoldTo(buyer, productId).catch(() => false))) {
      throw error;
    }
  }
  unanswered.delete(productId);
  return buyer;
}
