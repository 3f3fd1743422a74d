import { useSelector } from 'react-redux';

import { useParams } from '@/hooks/navigation/useParams';
import { submitReceiptService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { getBuyNowInvoiceService } from '@/services/invoice/invoiceServices';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { InvoiceCheckout } from '../parts/invoice/InvoiceCheckout';
import { useInvoice } from '../parts/invoice/useInvoice';

/** Buys an auction's item at its buy-now price. The order comes into being with the payment. */
export function InvoiceByProductId() {
  const { productId } = useParams<'InvoiceByProductId'>();
  const { invoice, pendingView, onPaymentResult } = useInvoice(getBuyNowInvoiceService, productId);
  const { invoiceName, invoiceAddress } = useSelector((state: RootState) => state.InvoiceReducer);
  const phoneNumber = useSelector((state: RootState) => state.MyProfile.userProfile.phoneNumber);

  if (!invoice) {
    return pendingView;
  }
  return (
    <InvoiceCheckout
      initialInvoice={invoice}
      initialBuyer={{ fullname: invoiceName, address: invoiceAddress, phoneNumber }}
      saveReceipt={async fields => void (await checked(submitReceiptService)({ ...fields, productId }))}
      onPay={paymentMethod =>
        NavigationServices.navigate('PayAProductByProductId', { paymentMethod, productId, callback: onPaymentResult })
      }
    />
  );
}
