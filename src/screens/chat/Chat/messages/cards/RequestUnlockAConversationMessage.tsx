/*
 * Draws a request to unlock a conversation, with its title above either answer buttons or a strip
 * that tells the outcome. The status alone decides between the two, and the answers are sent for
 * the conversation, while the buttons are keyed by the message.
 */
import { StyleSheet } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { Icon, Row } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { Markdown } from '@/components/text/Markdown';
import type { UnlockRequestMessageDetail, UnlockRequestStatus } from '@/models/chat/cardDetails';
import { acceptUnlockConversationService, rejectUnlockConversationService } from '@/services/chat/chatServices';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { AnswerButtons } from './AnswerButtons';
import { CardShadowMessage } from './CardShadowMessage';
import { StatusStrip } from './StatusStrip';

/**
 * Only settled outcomes have a fill of their own. The strip for another status falls back to pink
 * and keeps the default text colour.
 */
const outcomeFills: Partial<Record<UnlockRequestStatus, string>> = {
  ACCEPTED: AppColors.primary_green,
  REJECTED: AppColors.error,
};

/** A request to reopen a locked conversation. */
export function RequestUnlockAConversationMessage({ message }: MessageProps<UnlockRequestMessageDetail>) {
  const { status, statusName, title } = message.detail ?? {};
  // Without a status neither foot can be chosen, so an empty padded card stands in for the
  // message, without its title.
  if (!status) {
    return <CardShadowMessage contentStyle={styles.titleRow} />;
  }
  // Its presence also switches the text to white, which has to be readable on green or red.
  const outcomeFill = outcomeFills[status];
  // Both services take the conversation's id as a number, whichever answer is given.
  const answer = { conversationId: Number(message.conversationId) };

  return (
    <CardShadowMessage>
      <Row style={styles.titleRow}>
        <Icon icon={iconsPNG.lock} />
        <Markdown styles={{ text: styles.title }}>{title}</Markdown>
      </Row>
      {status === 'ACCEPT_REJECT_BUTTON' ? (
        <AnswerButtons
          cardId={message.id}
          barColor={AppColors.secondary_pink}
          onAccept={() => acceptUnlockConversationService(answer)}
          onReject={() => rejectUnlockConversationService(answer)}
        />
      ) : (
        <StatusStrip
          text={statusName}
          fill={outcomeFill ?? AppColors.secondary_pink}
          textStyle={[styles.status, !!outcomeFill && styles.outcome]}
        />
      )}
    </CardShadowMessage>
  );
}

const styles = StyleSheet.create({
  titleRow: { gap: AppSpaces.S8, padding: AppSpaces.S16 },
  title: { color: AppTheme.colors.secondary, flex: 1 },
  status: { fontSize: FSize.S12, fontStyle: 'italic' },
  outcome: { color: AppColors.white },
});
