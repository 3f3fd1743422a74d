import type { InvoiceMessageDetail } from '@/models/chat/cardDetails';
import { NavigationServices } from '@/utils/NavigationServices';

/** Shows the buyer's receipt read-only. */
export const openReceipt = (invoice: InvoiceMessageDetail) =>
  NavigationServices.push('BiddingConfirmInformation', {
    receiptInfo: {
      ...invoice,
      fullname: invoice.buyerName,
      phonenumber: invoice.buyerPhone,
      address: invoice.buyerAddress,
      thumbImage: invoice.productThumb,
    },
    formStatusParam: 'REVIEW',
  });
