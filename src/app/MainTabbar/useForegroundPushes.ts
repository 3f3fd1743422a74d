import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import type { PushMessage } from '@/models/PushMessage';
import { onPush } from '@/platform/push/push';
import { NotificationFetchUnreadAction } from '@/state/NotificationReducer/actions';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

/** Whether the conversation or thread that the push is about is already on screen. */
function isOpen({ data }: PushMessage): boolean {
  const route = NavigationServices.getCurrentRoute();
  switch (data?.action) {
    case 'CHAT':
      return route?.name === 'Chat' && String(route.params?.inboxId) === data.conversationId;
    case 'FORUM_THREAD_COMMENT':
      return route?.name === 'ThreadDetail' && String(route.params?.id) === data.threadId;
    default:
      return false;
  }
}

/** Handles pushes received while the app is in the foreground. */
export function useForegroundPushes(): void {
  const dispatch = useDispatch();

  useEffect(
    () =>
      onPush(message => {
        if (isOpen(message)) {
          return;
        }
        emitter.emit(AppEvents.SHOW_IN_APP_NOTIFICATION, message);
        if (message.data?.action === 'CHAT') {
          dispatch(NotificationFetchUnreadAction());
        }
      }),
    [dispatch],
  );
}
