import { checked } from '@/services/checked';
import { service } from '@/services/service';

import * as apis from './inboxApis';

export const getInboxListService = checked(service(apis.getInboxListApi));
export const getListConversationsByLastModifiedService = checked(service(apis.getListConversationsByLastModifiedApi));
export const getUnreadNumberOfConversationsService = checked(service(apis.getUnreadNumberOfConversationsApi));
/** The backend flips the setting, so a second call undoes the first. */
export const toggleMuteChatNotificationService = checked(
  service(apis.toggleMuteChatNotificationApi, (conversationId: number) => ({ conversationId })),
);
export const deleteABuyingConversationService = checked(
  service(apis.deleteABuyingConversationApi, (id: number) => ({ id })),
);
