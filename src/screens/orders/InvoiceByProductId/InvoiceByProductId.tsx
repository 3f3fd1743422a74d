import { useSelector } from 'react-redux';

import { useParams } from '@/hooks/navigation/useParams';
import { submitReceiptService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { getBuyNowInvoiceService } from '@/services/invoice/invoiceServices';
import { getProductDetail_v2 } from '@/services/product/productServices';
import type { RootState } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { InvoiceCheckout } from '../parts/invoice/InvoiceCheckout';
import { useInvoice } from '../parts/invoice/useInvoice';
import { usePaymentCheck } from '../parts/invoice/usePaymentCheck';

/** Buys an auction's item at its buy-now price. The order comes into being with the payment. */
export function InvoiceByProductId() {
  const { productId } = useParams<'InvoiceByProductId'>();
  const { invoice, pendingView, onPaymentResult } = useInvoice(getBuyNowInvoiceService, productId);
  const { invoiceName, invoiceAddress } = useSelector((state: RootState) => state.InvoiceReducer);
  const phoneNumber = useSelector((state: RootState) => state.MyProfile.userProfile.phoneNumber);

  const expectPayment = usePaymentCheck(
    () => checked(getProductDetail_v2)({ productId }),
    ({ data }) => data?.product?.biddingInfo?.paid && onPaymentResult(true),
  );

  if (!invoice) {
    return pendingView;
  }
  return (
    <InvoiceCheckout
      initialInvoice={invoice}
      initialBuyer={{ fullname: invoiceName, address: invoiceAddress, phoneNumber }}
      saveReceipt={async fields => void (await checked(submitReceiptService)({ ...fields, productId }))}
      onPay={paymentMethod => {
        expectPayment();
        NavigationServices.navigate('PayAProductByProductId', { paymentMethod, productId, callback: onPaymentResult });
      }}
    />
  );
}
