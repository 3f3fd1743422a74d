import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MessageDateSeparator } from '@/components/messages/MessageDateSeparator';
import { gapAbove, type MessageProps } from '@/components/messages/messageRules';
import { guestTheme, selfTheme, SPACING_VALUE } from '@/components/messages/messageStyle';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

import { ErrorMessage, MessageTime, SendingLabel } from './messageLabels';

interface MessageBubbleProps extends Omit<MessageProps, 'nextMessage'> {
  isOwn: boolean;
  hideTime?: boolean;
  onRetry?: () => void;
  children: ReactNode;
}

/** A bubble on its sender's side, with the date separator above it and its time and send state under it. */
export function MessageBubble({ message, previousMessage, isOwn, hideTime, onRetry, children }: MessageBubbleProps) {
  const hasFailed = message.status === 'ERROR';
  return (
    <>
      <MessageDateSeparator message={message} previousMessage={previousMessage} />
      <View style={[styles.row, isOwn && styles.ownRow, { marginTop: gapAbove({ message, previousMessage }) }]}>
        {hasFailed && <ErrorMessage onRetry={onRetry} />}
        <View style={[styles.bubble, isOwn && styles.own, hasFailed && styles.failed]}>{children}</View>
      </View>
      {!hideTime && <MessageTime message={message} isOwn={isOwn} />}
      <SendingLabel status={message.status} />
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  ownRow: { justifyContent: 'flex-end' },
  bubble: {
    backgroundColor: guestTheme.primaryColor,
    borderRadius: SPACING_VALUE.BORDER_RADIUS,
    maxWidth: '80%',
    padding: SPACING_VALUE.SPACING_SIZE,
  },
  own: { backgroundColor: selfTheme.primaryColor },
  failed: { backgroundColor: AppColors.secondary_pink },
  text: { color: selfTheme.secondaryColor, fontSize: FSize.S14, fontWeight: '500', lineHeight: 20 },
});

export const bubbleTextStyle = styles.text;
