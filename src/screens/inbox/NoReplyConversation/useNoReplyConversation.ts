import { useEffect, useState } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { RouteParams } from '@/models/routes';
import { getChatHistoryService } from '@/services/chat/chatServices';
import { checked } from '@/services/checked';
import { getProductDetail_v2 } from '@/services/product/productServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { AppEvents } from '@/utils/AppEvents';

import type { ProductInfo } from './NoReplyProductInfo';

const historyList = createPagedList<ChatMessage, { conversationId: number }>({
  types: '@@NoReplyConversation/',
  limit: 10,
  keyOf: ({ id }) => String(id),
  async service({ conversationId, limit, offset }) {
    if (!conversationId) {
      throw new Error('Không tìm thấy cuộc trò chuyện.');
    }
    const { dataArray, pageable } = await getChatHistoryService({ limit, offset }, conversationId);
    return { dataArray, pageable: { limit, offset, last: pageable?.last ?? false } };
  },
});

async function loadProductInfo(productId: string | undefined): Promise<ProductInfo> {
  const product = productId && (await checked(getProductDetail_v2)({ productId })).data?.product;
  if (!product) {
    throw new Error('Không tìm thấy mặt hàng.');
  }
  const { productName, price, thumbImage } = product;
  return { productId: Number(productId), productName, price, thumbImage };
}

/**
 * Loads the history and the item side by side. `error` is the later failure of either, and `hasFailed` tells that there
 * is no history to show it over.
 */
export function useNoReplyConversation({ conversationId, productId }: RouteParams['NoReplyConversation']) {
  const [error, setError] = useState<Error>();
  const [productInfo, setProductInfo] = useState<ProductInfo>();

  const { send: loadProduct } = useMountedRequest(loadProductInfo, setProductInfo, setError);
  useEffect(() => void loadProduct(productId), [loadProduct, productId]);

  const dismissError = () => setError(undefined);
  const loadMissingProduct = () => {
    if (!productInfo) {
      dismissError();
      void loadProduct(productId);
    }
  };
  useAppEvent(AppEvents.CONNECTION_RETURNED, loadMissingProduct);

  const history = usePagedList(historyList, { conversationId: Number(conversationId) });
  const [reported, setReported] = useState<Error>();
  if (history.error && history.error !== reported) {
    setReported(history.error);
    setError(history.error);
  }

  // Opened without its parameters the screen asks nobody, so there is nothing to try again.
  const hasFailed = history.status === 'FAILURE' && !history.list.length && history.error?.status !== undefined;
  const retry = () => {
    history.refresh();
    loadMissingProduct();
  };

  return { history, productInfo, error, dismissError, hasFailed, retry };
}
