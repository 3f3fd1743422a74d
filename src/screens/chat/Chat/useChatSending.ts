import { randomUUID } from 'expo-crypto';
import { useLayoutEffect, useMemo } from 'react';
import { useStore } from 'react-redux';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { ChatMessage, SendQueueItem } from '@/models/chat/ChatMessage';
import { keepFile } from '@/platform/localFiles/localFiles';
import type { PickedImage } from '@/platform/photos/photos';
import { ChatRemoveAnMessageAction as RemoveCopyAction } from '@/state/ChatReducer/actions';
import { userProfileIdSelector } from '@/state/selectors';
import { PushMessageToQueueAction } from '@/state/Socket/actions';
import type { RootState } from '@/state/store';
import { hasPhotoFailed } from '@/utils/chatImages';
import { showToastEx } from '@/utils/showToastEx';

import {
  ChatRemoveAnMessageAction,
  ChatUpdateImageMessageAction,
  EmitTextSuccessAction,
  PushTextToQueueAction,
} from './list/actions';
import type { ChatList } from './list/createChatList';

const CANNOT_SEND = 'Lỗi hệ thống, vui lòng thử lại sau.';

interface ChatSendingOptions {
  conversationId: number;
  userId: number;
  list: ChatList;
  onQueued: () => void;
}

/**
 * Puts messages into the outbox, and shows in the list what the outbox holds for this conversation.
 *
 * The composer's message goes into the outbox (`Socket.queuev2`), which a restart keeps. The watchers in `state/Socket`
 * upload its photos and send one message at a time through the socket. The acknowledgement reaches the open list as
 * `RECEIVE_SOCKET_MESSAGE`, and the store as `EmitTextSuccessAction`, which takes the message out of the outbox.
 *
 * Its three copies share one `guid`: the outbox's is sent, the list's is shown, and that of `ChatReducer` outlasts the
 * outbox's if the message or one of its photos has failed, so that the user can retry later.
 *
 * Some action creators exist twice under one name: those in `list/actions` change the open list, and those in
 * `state/ChatReducer/actions` the store.
 */
export function useChatSending({ conversationId, userId, list, onQueued }: ChatSendingOptions) {
  const store = useStore<RootState>();

  useLayoutEffect(() => {
    let shown: SendQueueItem[] = [];
    const showOutbox = () => {
      const previous = shown;
      shown = store.getState().Socket.queuev2;
      if (shown !== previous) {
        shown
          .filter(item => item.conversationId === conversationId && !previous.includes(item))
          .forEach(item => list.dispatch(PushTextToQueueAction(item)));
      }
    };
    showOutbox();
    return store.subscribe(showOutbox);
  }, [store, list, conversationId]);

  useAppEvent(`RECEIVE_SOCKET_MESSAGE${conversationId}`, ({ message }) => {
    list.dispatch(EmitTextSuccessAction(message));
  });

  return useMemo(() => {
    function queue(content: ChatMessage & Pick<SendQueueItem, 'messageType'>): boolean {
      // The user may have signed out while photos were being copied.
      if (!userId || Number(userProfileIdSelector.selector(store.getState())) !== userId) {
        showToastEx(CANNOT_SEND);
        return false;
      }
      store.dispatch(
        PushMessageToQueueAction({
          id: conversationId,
          ...content,
          guid: randomUUID(),
          conversationId,
          status: 'SENDING',
          senderId: userId,
          createdAt: new Date().toISOString(),
        }),
      );
      onQueued();
      return true;
    }

    const onSendText = (text: string) => queue({ messageType: 'TEXT', text, message: text, mdText: '' });

    async function onSendPhotos(files: PickedImage[]) {
      const toImage = async ({ path, width, height }: PickedImage) =>
        ({ id: randomUUID(), uri: await keepFile(path), width, height, status: 'REQUEST' }) as const;
      const images = await Promise.all(files.map(toImage));
      if (images.length) {
        queue({ messageType: 'IMAGE', images });
      }
    }

    function onRetryText(message: ChatMessage) {
      if (onSendText(message.text ?? '')) {
        list.dispatch(ChatRemoveAnMessageAction(message));
        store.dispatch(RemoveCopyAction(message));
      }
    }

    function onRetryPhotos({ guid }: ChatMessage) {
      // Read from the list, so that a second tap finds nothing left to send.
      const message = list.getState().listMessage.find(entry => guid && entry.guid === guid);
      if (!message) {
        return;
      }
      const { id, status, images = [] } = message;
      if (status === 'SENDING') {
        showToastEx('Đang cố gắng gửi lại tin nhắn, vui lòng chờ');
        return;
      }
      const arrived = status === 'ERROR' ? [] : images.filter(photo => !hasPhotoFailed(photo));
      const unsent = images.filter(photo => !arrived.includes(photo));
      const retried = unsent.map(photo => (hasPhotoFailed(photo) ? { ...photo, status: 'REQUEST' as const } : photo));
      if (retried.length && queue({ id, messageType: 'IMAGE', images: retried })) {
        list.dispatch(
          arrived.length
            ? ChatUpdateImageMessageAction({ ...message, images: arrived })
            : ChatRemoveAnMessageAction(message),
        );
        store.dispatch(RemoveCopyAction(message));
      }
    }

    return { onSendText, onSendPhotos, onRetryText, onRetryPhotos };
  }, [store, list, conversationId, userId, onQueued]);
}
