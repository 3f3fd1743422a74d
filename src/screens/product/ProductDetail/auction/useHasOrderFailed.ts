import { useCallback, useEffect, useState } from 'react';

import { useOrderNews } from '@/hooks/orders/useOrderNews';
import { failedResultOf } from '@/models/OrderInfo';
import { getOrderInfoService } from '@/services/orders/orderServices';

/** Whether the winner's order has ended without a sale, which the auction's own record doesn't tell. */
export function useHasOrderFailed(orderId?: number): boolean {
  const [failedId, setFailedId] = useState<number>();

  const load = useCallback(() => {
    if (orderId) {
      getOrderInfoService(orderId).then(
        ({ data }) => setFailedId(failedResultOf(data) ? orderId : undefined),
        () => undefined,
      );
    }
  }, [orderId]);
  useEffect(load, [load]);
  useOrderNews(load);

  return !!orderId && failedId === orderId;
}
