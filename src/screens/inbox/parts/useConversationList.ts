import { useFocusEffect } from '@react-navigation/native';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useStoredList } from '@/hooks/requests/useStoredList';
import type { ConversationItem } from '@/models/ConversationItem';
import type { ConversationFilter } from '@/services/inbox/inboxApis';
import { AppEvents } from '@/utils/AppEvents';

type StoredList = typeof useStoredList<ConversationItem, ConversationFilter, unknown>;

/** A stored list that also asks for a lost first page again when its screen is returned to and when a message arrives. */
export function useConversationList(...[definition, select]: Parameters<StoredList>) {
  const { repeatLost, ...conversations } = useStoredList(definition, select);
  useFocusEffect(repeatLost);
  useAppEvent(AppEvents.INBOX_CHANGED, repeatLost);
  return conversations;
}
