import type { MuteSetting } from '@/models/ConversationItem';
import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { getChatInitializeDataApiService } from '@/services/chat/chatServices';
import { toggleMuteChatNotificationService } from '@/services/inbox/inboxServices';
import { unusableAnswer } from '@/services/unusableAnswer';
import { store } from '@/state/store';
import type { ToggleCall } from '@/state/Toggles/sendToggle';

import { ToggleMuteNotificationFailureAction, ToggleMuteNotificationSuccessAction } from './actions';

/** How a conversation's notifications are switched, from its row in a list or from the chat. The rows follow. */
export const notificationCall = (conversationId: number) =>
  ({
    kind: 'chatNotification',
    id: conversationId,
    optimistic: false,
    send: () => toggleMuteChatNotificationService(conversationId),
    async load() {
      const { data } = await getChatInitializeDataApiService(conversationId);
      if (!data) {
        throw unusableAnswer();
      }
      return !!data.canNotification;
    },
    readValue: ({ data }, sent) => data?.canNotification ?? sent,
    onSuccess: canNotification =>
      void store.dispatch(ToggleMuteNotificationSuccessAction({ conversationId, canNotification })),
    onFailure: error => void store.dispatch(ToggleMuteNotificationFailureAction(conversationId, error)),
  }) satisfies ToggleCall<'chatNotification', ResponseEnvelope<MuteSetting>>;
