/*
 * Puts both buyer actions behind `whenVerified`, so their bodies run only when that gate lets
 * them. A question goes through `askSeller` to the service, and the conversation id in the answer
 * becomes the `inboxId` of the chat that is pushed. An offer sends nothing here and hands the item
 * to `openMakeOffer`.
 */
import { useLocaleGate } from '@/components/locale/useLocaleGate';
import { openMakeOffer } from '@/flows/product/openMakeOffer';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { buyAProductService } from '@/services/product/productServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { logEvent } from '@/utils/analytics';
import { failureToast } from '@/utils/functional/explainFailure';
import { NavigationServices } from '@/utils/NavigationServices';

type Item = Pick<ProductDetailModel, 'product' | 'seller'>;

/**
 * Rejects when the answer has no data, so a resolved promise means that there was an answer to
 * read the conversation id from.
 */
async function askSeller(question: Parameters<typeof buyAProductService>[0]) {
  const { data } = await buyAProductService(question);
  if (!data) {
    throw unusableAnswer();
  }
  return data.chatConversationId;
}

/**
 * Asking the seller and making an offer, which need a verified district: the caller renders `verificationSheet`. Both
 * functions are stable. `isAsking` is about the item `shownId`. `onAskResumed` runs when a question goes ahead after the
 * verification.
 */
export function useBuyerActions(shownId?: number, onAskResumed?: () => void) {
  const { whenVerified, verificationSheet } = useLocaleGate();
  const { send, sending } = useRequest(askSeller, {
    name: 'Gửi tin nhắn',
    id: shownId,
    showSuccess: inboxId => inboxId && NavigationServices.push('Chat', { inboxId }),
    showFailure: failureToast('Gủi tin nhắn thất bại, vui lòng thử lại.'),
  });

  // The product comes with the call and not from `shownId`, which only labels the request.
  const ask = useLatestCallback(({ product }: Item, firstMessage: string) =>
    whenVerified(() => {
      // Logged inside the gate, so a press that never gets past the verification isn't counted.
      logEvent({ name: 'click_send_message_in_product_detail' });
      if (product.id) {
        send({ productId: product.id, firstMessage });
      }
    }, onAskResumed),
  );
  // A product without an id opens nothing.
  const offer = useLatestCallback((item: Item) => whenVerified(() => item.product.id && openMakeOffer(item)));

  return { ask, offer, isAsking: sending, verificationSheet };
}
