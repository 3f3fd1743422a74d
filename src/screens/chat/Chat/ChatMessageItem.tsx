/*
 * Draws one message by looking up the renderer for its `messageType`. The renderer runs inside an
 * error boundary, so a message that throws while it is drawn is replaced by a short notice and the
 * other rows stay. The component is memoized, so a row is drawn again only when its props change
 * or a context that it reads does.
 */
import { type ComponentType, memo } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/components/DesignKit';
import { RowErrorBoundary } from '@/components/feedback/RowErrorBoundary';
import type { MessageProps } from '@/components/messages/messageRules';
import type { ChatMessageType } from '@/models/chat/ChatMessage';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { BidOfferMessage } from './messages/cards/BidOfferMessage';
import { InvoiceMessage } from './messages/cards/InvoiceMessage';
import { OfferItemMessage } from './messages/cards/OfferItemMessage';
import { OrderMessage } from './messages/cards/OrderMessage';
import { RequestUnlockAConversationMessage } from './messages/cards/RequestUnlockAConversationMessage';
import { ImageMessage } from './messages/ImageMessage';
import { PhoneSharingMessage } from './messages/PhoneSharingMessage';
import { ShareContactMessage } from './messages/ShareContactMessage';
import { TextMessage } from './messages/TextMessage';
import { WarningMessage } from './messages/WarningMessage';

/** Each renderer knows the `detail` of its own kind. */
type Renderer = ComponentType<MessageProps<never>>;

/**
 * `satisfies` makes the type check fail when a `ChatMessageType` has no renderer here. A `Map`
 * finds only its own entries, whereas a plain object would also answer to inherited names such as
 * `constructor`.
 */
const renderers = new Map<string | undefined, Renderer>(
  Object.entries({
    TEXT: TextMessage,
    WARNING: WarningMessage,
    IMAGE: ImageMessage,
    SHARE_CONTACT: ShareContactMessage,
    PHONE_SHARING: PhoneSharingMessage,
    OFFER: OfferItemMessage,
    BID_OFFER: BidOfferMessage,
    REQUEST_UNLOCK_CONVERSATION: RequestUnlockAConversationMessage,
    INVOICE: InvoiceMessage,
    ORDER: OrderMessage,
  } satisfies Record<ChatMessageType, Renderer>),
);

/** One entry of the conversation. A kind that the app doesn't know takes no room. */
export const ChatMessageItem = memo(function ChatMessageItem(props: MessageProps) {
  // The kind is known only at run time, hence the cast of the props below. A missing or unknown
  // type, such as `STICKER`, finds nothing and gives null.
  const Message = renderers.get(props.message.messageType);
  return Message ? (
    <RowErrorBoundary
      row={props.message}
      fallback={<Text style={styles.broken}>Không thể hiển thị tin nhắn này.</Text>}
    >
      <Message {...(props as MessageProps<never>)} />
    </RowErrorBoundary>
  ) : null;
});

const styles = StyleSheet.create({
  broken: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginTop: AppSpaces.S16, textAlign: 'center' },
});
