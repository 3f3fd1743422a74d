import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import type { PushMessage } from '@/models/PushMessage';
import { onPush } from '@/platform/push/push';
import { NotificationFetchUnreadAction } from '@/state/NotificationReducer/actions';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { NavigationServices } from '@/utils/NavigationServices';

/** Whether the user is looking at the very conversation or thread that the message is about. */
function isOpen({ data }: PushMessage): boolean {
  const { name, params } = NavigationServices.getCurrentRoute() ?? {};
  const { inboxId, id } = (params ?? {}) as { inboxId?: unknown; id?: unknown };
  switch (data?.action) {
    case 'CHAT':
      return name === 'Chat' && String(inboxId) === data.conversationId;
    case 'FORUM_THREAD_COMMENT':
      return name === 'ThreadDetail' && String(id) === data.threadId;
    default:
      return false;
  }
}

/** Shows messages that arrive while the app is in front. */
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
