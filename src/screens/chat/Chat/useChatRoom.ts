/*
 * Joins the conversation's socket room for as long as the screen shows it, and passes what arrives
 * on to the message list and the header. Messages go into the list, while events that alter the
 * header trigger a reload of it. After a disconnect the list is marked stale, and catching up
 * loads the newest messages, with retries, until it no longer is.
 */
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { isSentBy } from '@/components/messages/messageRules';
import { catchUpInbox } from '@/flows/inbox/catchUpInbox';
import { CHAT_OFFER_MESSAGE_STATUS, type ChatMessage } from '@/models/chat/ChatMessage';
import type { Room } from '@/services/socket/rooms';
import { getSocket, joinRoom, leaveRoom } from '@/services/socket/socketClient';
import { InboxChangeAllBlockIconStatusAction } from '@/state/InboxReducer/actions';
import { helpConvertDataImgChatServerToFe } from '@/utils/chatImages';

import type { ChatList } from './list/createChatList';

const CATCH_UP_RETRY_MS = 5000;
/**
 * Counts the first attempt too, so at most four retries follow it.
 */
const CATCH_UP_TRIES = 5;

interface ChatRoomOptions {
  conversationId: number;
  userId: number;
  list: ChatList;
  /**
   * Has to keep its identity between renders: as an effect dependency, a new function would leave
   * the room and join it again.
   */
  reloadHeader: () => void;
}

/** Loads the history and keeps it and the header current from the conversation's room, across reconnects. */
export function useChatRoom({ conversationId, userId, list, reloadHeader }: ChatRoomOptions): void {
  const dispatch = useDispatch();

  useEffect(() => {
    let isOpen = true;
    let retryTimer: ReturnType<typeof setTimeout> | undefined;
    // Payload ids may be text, so they are converted first. A missing payload gives NaN, which
    // equals no id.
    const isOurs = (payload?: { conversationId?: number }) => Number(payload?.conversationId) === conversationId;
    const reloadIfOurs = (payload?: { conversationId?: number }) => isOurs(payload) && reloadHeader();

    // A load that is already running may cure the staleness, so nothing is due until it ends.
    const isDue = () => list.isStale() && list.getState().status !== 'REQUEST';

    async function catchUp(isQuiet = false, triesLeft = CATCH_UP_TRIES) {
      clearTimeout(retryTimer);
      // The list as it was before the load, so that only messages the load brings in can count as
      // news.
      const { listMessage: held } = list.getState();
      const isNews = (message: ChatMessage) => !held.includes(message) && changesHeader(message, userId);
      const isApplied = await list.loadNewest({ isQuiet });
      // Only quiet runs reload the header here, because the connect handler has already done so
      // for the others.
      if (isOpen && isQuiet && isApplied && list.getState().listMessage.some(isNews)) {
        reloadHeader();
      }
      // Nothing else would bring the missed messages while this connection lasts.
      if (isOpen && triesLeft > 1 && getSocket()?.connected && isDue()) {
        // Another run may have set a timer during the await. Clearing it keeps a single retry
        // pending.
        clearTimeout(retryTimer);
        // Checked again when the timer fires, as the list may have become current in the meantime.
        retryTimer = setTimeout(() => isDue() && catchUp(isQuiet, triesLeft - 1), CATCH_UP_RETRY_MS);
      }
    }

    const room: Room = {
      join: 'JOIN_ROOM',
      id: conversationId,
      catchUp() {
        const { status, hasLoaded } = list.getState();
        // Returns false while a load is running, so that no second one is started beside it.
        if (status === 'REQUEST') {
          return false;
        }
        // The call inside reaches the outer function and not this method, and runs it quietly.
        if (hasLoaded) {
          catchUp(true);
        }
        return true;
      },
      listeners: {
        connect() {
          reloadHeader();
          catchUp();
        },
        disconnect: list.markStale,
        // The list receives the message after its images are converted to the form the app uses.
        ON_MESSAGE(message) {
          if (!isOurs(message)) {
            return;
          }
          if (changesHeader(message, userId)) {
            reloadHeader();
          }
          list.receive(helpConvertDataImgChatServerToFe(message));
        },
        SOLD_TO_YOU: reloadIfOurs,
        MARK_AS_SOLD: reloadIfOurs,
        ON_LOCK_CONVERSATION: reloadIfOurs,
        // Matched by user and not by conversation: only a block aimed at this user counts, and it
        // marks the inbox rows of the one who blocked.
        ON_BLOCKED(block) {
          if (Number(block?.blockUserId) === userId) {
            reloadHeader();
            dispatch(InboxChangeAllBlockIconStatusAction(block.userId, true));
          }
        },
      },
    };
    joinRoom(room);
    // The backend marks an opened conversation as read, which changes its inbox row and the tab's badge.
    list.loadNewest().then(catchUpInbox);
    return () => {
      // Stops a load that is still running from reloading the header or setting a new timer;
      // clearing the timer alone would miss that.
      isOpen = false;
      clearTimeout(retryTimer);
      leaveRoom(room);
    };
  }, [conversationId, userId, list, reloadHeader, dispatch]);
}

/** The user's own unlock request, an accepted offer, which opens an order for both sides, or that order's next step. */
function changesHeader(message: ChatMessage, userId: number): boolean {
  const { messageType, onlyForUserId, detail } = message as ChatMessage<{ status?: string }>;
  const { ACCEPTED_OFFER, YOUR_OFFER_WAS_ACCEPTED } = CHAT_OFFER_MESSAGE_STATUS;
  if (messageType === 'OFFER') {
    // The expected status depends on who sent the message: the sender's side looks for
    // ACCEPTED_OFFER, the other side for YOUR_OFFER_WAS_ACCEPTED.
    return detail?.status === (isSentBy(message, userId) ? ACCEPTED_OFFER : YOUR_OFFER_WAS_ACCEPTED);
  }
  if (messageType === 'ORDER') {
    return true;
  }
  // The request must be both sent by this user and addressed to them. Without an onlyForUserId the
  // comparison is with NaN and fails.
  return messageType === 'REQUEST_UNLOCK_CONVERSATION' && isSentBy(message, userId) && Number(onlyForUserId) === userId;
}
