/*
 * Splits the flat fields of an invoice into the buyer, product and seller records that a receipt
 * is drawn from.
 */
import type { ReceiptProductInfo } from '@/components/order/receiptParts';
import type { InvoiceDetail } from '@/models/InvoiceDetail';

export interface ReceiptBuyerInfo {
  fullname?: string | null;
  address?: string | null;
  phoneNumber?: string | null;
}

interface ReceiptSellerInfo {
  fullname?: string;
  avatar?: string;
}

export interface ReceiptRecords {
  buyer?: ReceiptBuyerInfo;
  product?: ReceiptProductInfo;
  seller?: ReceiptSellerInfo;
}

/**
 * Required reaches one level deep: the three records exist in every result, but a field the
 * invoice lacks is still null or undefined inside them.
 */
export const receiptRecordsOf = (invoice: InvoiceDetail): Required<ReceiptRecords> => ({
  buyer: { fullname: invoice.buyerName, address: invoice.buyerAddress, phoneNumber: invoice.buyerPhone },
  product: {
    productName: invoice.productName,
    categoryName: invoice.categoryName,
    conditionName: invoice.conditionName,
    thumbnail: invoice.productThumb,
  },
  seller: { fullname: invoice.sellerName, avatar: invoice.sellerAvatar },
});
