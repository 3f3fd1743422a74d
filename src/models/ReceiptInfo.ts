import type { ProductDetailModel } from './products';

export interface ReceiptInfo {
  productId?: number;
  productName?: string;
  sellerName?: string;
  sellerAvatar?: string;
  thumbImage?: string;
  categoryName?: string;
  conditionName?: string;
  /** The offered price; an auction's receipt has none. */
  price?: number;
  /** The buyer's name, phone number and address, on a stored receipt. */
  fullname?: string;
  phonenumber?: string;
  address?: string;
}

export const toReceiptInfo = ({ product, seller }: Pick<ProductDetailModel, 'product' | 'seller'>): ReceiptInfo => ({
  productId: product.id,
  productName: product.productName ?? '',
  sellerName: seller.fullname ?? '',
  sellerAvatar: seller.avatar ?? '',
  thumbImage: product.thumbImage ?? '',
  categoryName: product.categoryName ?? '',
  conditionName: product.conditionName ?? '',
});
