import { useEffect } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import type { BiddingInfo } from '@/models/BiddingInfo';
import { joinBiddingRoom, leaveBiddingRoom } from '@/services/socket/socketClient';
import { AppEvents } from '@/utils/AppEvents';

/** One chat message can arrive over the socket and as a push message. */
const BURST_MS = 300;

/**
 * Calls `reload` when an order may have changed, which the backend tells only by a chat message. A buy-now purchase has no
 * order yet: it can end with each bid in its item's auction.
 */
export function useOrderNews(reload: () => void, auctionItemId?: number): void {
  const reloadSoon = useDebouncedCallback(reload, BURST_MS);
  useAppEvent(AppEvents.INBOX_CHANGED, reloadSoon);

  useEffect(() => {
    if (!auctionItemId) {
      return;
    }
    // Any bid counts: a phone whose clock is slow can't tell which one has ended the auction.
    const onBid = (update?: BiddingInfo) => {
      if (String(update?.productId) === String(auctionItemId)) {
        reloadSoon();
      }
    };
    // Nothing to catch up on: the item's page, which is below, keeps the phone in the room, and a new connection counts as
    // a change of the inbox.
    joinBiddingRoom({ roomId: auctionItemId, onHandleReceiveMessage: onBid });
    return () => leaveBiddingRoom(auctionItemId, onBid);
  }, [auctionItemId, reloadSoon]);
}
