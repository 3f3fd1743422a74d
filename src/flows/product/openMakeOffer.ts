import type { ProductDetailModel } from '@/models/products';
import { toReceiptInfo } from '@/models/ReceiptInfo';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

export function openMakeOffer(item: Pick<ProductDetailModel, 'product' | 'seller'>): void {
  logEvent({ name: 'click_offer_in_product_detail' });
  // Navigating would return to a prompt left open for another item, with the price typed there.
  NavigationServices.push('MakeOffer', {
    productName: item.product.productName ?? '',
    invoiceParams: { receiptInfo: toReceiptInfo(item), formStatusParam: 'EDIT' },
  });
}
