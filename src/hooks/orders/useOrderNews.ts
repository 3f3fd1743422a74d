import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { AppEvents } from '@/utils/AppEvents';

/** One chat message can arrive over the socket and as a push message. */
const BURST_MS = 300;

/** Calls `reload` when an order may have changed, which the backend tells only by a chat message. */
export function useOrderNews(reload: () => void): void {
  useAppEvent(AppEvents.INBOX_CHANGED, useDebouncedCallback(reload, BURST_MS));
}
