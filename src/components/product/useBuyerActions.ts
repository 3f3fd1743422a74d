import { useLocaleGate } from '@/components/locale/useLocaleGate';
import { openMakeOffer } from '@/flows/product/openMakeOffer';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { buyAProductService } from '@/services/product/productServices';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

type Item = Pick<ProductDetailModel, 'product' | 'seller'>;

const showAskFailed = () => showToastEx('Gủi tin nhắn thất bại, vui lòng thử lại.');

/**
 * Asking the seller and making an offer, which need a verified district: the caller renders `verificationSheet`. Both
 * functions are stable. `onAskResumed` runs when a question goes ahead after the verification.
 */
export function useBuyerActions(onAskResumed?: () => void) {
  const { whenVerified, verificationSheet } = useLocaleGate();
  const { send, sending } = useRequest(
    buyAProductService,
    ({ data }) => {
      if (!data) {
        showAskFailed();
      } else if (data.chatConversationId) {
        NavigationServices.push('Chat', { inboxId: data.chatConversationId });
      }
    },
    showAskFailed,
  );

  const ask = useLatestCallback(({ product }: Item, firstMessage: string) =>
    whenVerified(() => {
      logEvent({ name: 'click_send_message_in_product_detail' });
      if (product.id) {
        send({ productId: product.id, firstMessage });
      }
    }, onAskResumed),
  );
  const offer = useLatestCallback((item: Item) => whenVerified(() => item.product.id && openMakeOffer(item)));

  return { ask, offer, isAsking: sending, verificationSheet };
}
