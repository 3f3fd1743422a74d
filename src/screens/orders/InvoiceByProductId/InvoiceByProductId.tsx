/*
 * Lets a buyer confirm the recipient and pay an auction's buy-now price. The amount comes from the
 * invoice, while the recipient is filled in from the remembered receipt and the profile. When
 * saving the receipt fails, the payment check loads the state of the purchase and showState acts
 * on it, since the item may have been paid or closed meanwhile.
 */
import { useSelector } from 'react-redux';

import { useReplaceScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { submitReceiptService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { getBuyNowInvoiceService } from '@/services/invoice/invoiceServices';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

import { InvoiceCheckout } from '../parts/invoice/InvoiceCheckout';
import { loadBuyNowState } from '../parts/invoice/purchaseState';
import { useInvoice } from '../parts/invoice/useInvoice';
import { usePaymentCheck } from '../parts/invoice/usePaymentCheck';

/** Buys an auction's item at its buy-now price. The order comes into being with the payment. */
export function InvoiceByProductId() {
  const { productId } = useParams<'InvoiceByProductId'>();
  const { invoice, pendingView, reload, onPaymentResult } = useInvoice(getBuyNowInvoiceService, productId);
  const { invoiceName, invoiceAddress } = useSelector((state: RootState) => state.InvoiceReducer);
  const { id: userId, phoneNumber } = useSelector((state: RootState) => state.MyProfile.userProfile);
  const replaceScreen = useReplaceScreen();

  // States not named here, and a closed one without an invoice, leave the form as it is.
  function showState({ state, orderId }: Awaited<ReturnType<typeof loadBuyNowState>>) {
    if (state === 'PAID' && orderId) {
      emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
      // Replaces this screen, so that going back from the order's receipt can't return to a form
      // for an item already paid.
      replaceScreen('InvoiceByOrder', { orderId });
    } else if (state === 'PAID') {
      // Paid, but without an order to show yet, so it takes the same path as a payment reported by
      // the payment screen.
      onPaymentResult(true);
    } else if (state === 'CLOSED' && invoice) {
      // The refusal of the invoice says why.
      reload();
      emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD);
    }
  }
  const check = usePaymentCheck(() => loadBuyNowState(productId, userId), showState, productId);

  if (!invoice) {
    return pendingView;
  }

  // saveReceipt discards the service's answer, so unlike in InvoiceByOrder the checkout gets no
  // stored receipt back. Everything is keyed by productId, as there is no order id before the
  // payment.
  return (
    <InvoiceCheckout
      initialInvoice={invoice}
      initialBuyer={{ fullname: invoiceName, address: invoiceAddress, phoneNumber }}
      saveReceipt={async fields => void (await checked(submitReceiptService)({ ...fields, productId }))}
      onSaveFailure={check}
      onPay={paymentMethod =>
        NavigationServices.navigate('PayAProductByProductId', { paymentMethod, productId, callback: onPaymentResult })
      }
    />
  );
}
