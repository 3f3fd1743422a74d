import { useDispatch, useSelector, useStore } from 'react-redux';

import { useRemoveScreen } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useFormRequest } from '@/hooks/requests/useFormRequest';
import type { ReceiptInfo } from '@/models/ReceiptInfo';
import type { ReceiptRequest } from '@/services/bidding/biddingApis';
import { submitReceiptService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { submitProductInvoiceService } from '@/services/offers/offerServices';
import { FillInvoiceAction } from '@/state/InvoiceReducer/actions';
import { sessionIdSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

/** Lets the form close before the auction's screens react. */
const JOINED_EVENT_DELAY_MS = 700;

/** Names what the form is for: another price is another offer. */
export const receiptFormOf = ({ productId, price }: ReceiptInfo) => `receipt/${productId}/${price ?? ''}`;

/** Sends the receipt, and with it the offer that the user has typed. Without an offer, the user joins the auction. */
export function useReceiptRequest(showError: (text: string) => void, showUnsent: (receipt: ReceiptRequest) => void) {
  const { receiptInfo = {}, onFinishInvoiceForMakeOffer } = useParams<'BiddingConfirmInformation'>();
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  const getSessionId = () => sessionIdSelector.selector(store.getState());
  const removeScreen = useRemoveScreen();
  const remembered = useSelector((state: RootState) => state.InvoiceReducer);

  function finish(receipt: ReceiptRequest) {
    dispatch(FillInvoiceAction({ invoiceAddress: receipt.buyerAddress, invoiceName: receipt.buyerName }));
    removeScreen();
    emitter.emit(AppEvents.DRAFT_SENT, { form: receiptFormOf(receiptInfo), draft: receipt, result: undefined });
  }
  const common = {
    id: receiptInfo.productId,
    showUnsent,
    replaces: () => remembered,
    // The item may be sold, or have the offer although its response was lost.
    onFailure: () => emitter.emit(AppEvents.PRODUCT_DETAIL_RELOAD),
    showFailure: ({ message }: Error) => showError(message || 'Có lỗi xảy ra, vui lòng thử lại.'),
  };

  const forOffer = useFormRequest(
    async (receipt: ReceiptRequest) => {
      const sessionId = getSessionId();
      await checked(submitProductInvoiceService)(receipt);
      // Whoever has signed in meanwhile would make the offer.
      return getSessionId() === sessionId ? onFinishInvoiceForMakeOffer?.() : undefined;
    },
    {
      ...common,
      name: 'Trả giá',
      onSuccess: (_, receipt) => finish(receipt),
      showSuccess: inboxId => inboxId && NavigationServices.push('Chat', { inboxId }),
    },
  );
  const forAuction = useFormRequest(checked(submitReceiptService), {
    ...common,
    name: 'Tham gia đấu giá',
    onSuccess({ data }, receipt) {
      const joined = { productId: receipt.productId, ...data?.biddingInfo };
      setTimeout(() => emitter.emit(AppEvents.BIDDING_SUBMIT_INVOICE_SUCCESS, joined), JOINED_EVENT_DELAY_MS);
      finish(receipt);
    },
  });
  return receiptInfo.price ? forOffer : forAuction;
}
