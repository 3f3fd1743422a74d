/*
 * Opens ADMIN conversations on their own screen and pushes a chat for others, which adds a screen
 * even above another chat.
 */
import type { ConversationItem } from '@/models/ConversationItem';
import { NavigationServices } from '@/utils/NavigationServices';

export function openConversation({ conversationId, productId, transactionType }: ConversationItem): void {
  if (transactionType === 'ADMIN') {
    NavigationServices.navigate('NoReplyConversation', { conversationId, productId: productId?.toString() });
  } else {
    NavigationServices.push('Chat', { inboxId: conversationId });
  }
}
