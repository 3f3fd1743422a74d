import { isSentBy, isTimeHidden, type MessageProps } from '@/components/messages/messageRules';
import { CopyableText } from '@/components/text/CopyableText';

import { bubbleTextStyle, MessageBubble } from '../../parts/MessageBubble';
import { useChat } from '../ChatContext';

export function TextMessage({ message, previousMessage, nextMessage }: MessageProps) {
  const { selfInfo, onRetryText } = useChat();
  return (
    <MessageBubble
      message={message}
      previousMessage={previousMessage}
      isOwn={isSentBy(message, selfInfo.id)}
      hideTime={isTimeHidden({ message, nextMessage })}
      onRetry={() => onRetryText(message)}
    >
      <CopyableText useTextMarkDownEx contentText={message.text} markDownExStyle={bubbleTextStyle} />
    </MessageBubble>
  );
}
