/*
 * Gives the auction's winner one button that opens the unpaid invoice, or else the chat with the
 * seller. If there is no conversation yet, a press shows a waiting message and schedules a reload
 * of the item.
 */
import { useRef } from 'react';

import { Button } from '@/components/DesignKit';
import { useOrderNews } from '@/hooks/orders/useOrderNews';
import { useLater } from '@/hooks/timing/useLater';
import type { BiddingInfo } from '@/models/BiddingInfo';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';
import { showToastEx } from '@/utils/showToastEx';

interface WinnerButtonProps extends Pick<BiddingInfo, 'orderId' | 'paid'> {
  conversationId?: number;
  onRefresh: () => void;
}

const ORDER_PROCESSING_MS = 60_000;

/** Leads the winner to the unpaid order, or else to the seller. */
export function WinnerButton({ orderId, paid, conversationId, onRefresh }: WinnerButtonProps) {
  const later = useLater();
  const isReloadScheduled = useRef(false);
  // Only an explicit false counts as unpaid; a missing `paid` leads to the contact button.
  const mustPay = paid === false && !!orderId;

  // Order news matters while a payment or a conversation is outstanding; after that no reload is
  // needed.
  useOrderNews(() => (mustPay || !conversationId) && onRefresh());

  const pay = () => NavigationServices.navigate('InvoiceByOrder', { orderId: Number(orderId), editable: true });

  const contact = () => {
    if (conversationId) {
      NavigationServices.push('Chat', { inboxId: conversationId });
      return;
    }
    showToastEx('Hệ thống đang xử lý đơn hàng, vui lòng chờ (dự tính 60s)');
    if (!isReloadScheduled.current) {
      // Never reset while mounted, so further presses repeat the message without adding reloads.
      isReloadScheduled.current = true;
      later(onRefresh, ORDER_PROCESSING_MS);
    }
  };

  return <Button height={AppSpaces.S40} title={mustPay ? 'Thanh toán' : 'Liên hệ'} onPress={mustPay ? pay : contact} />;
}
