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
