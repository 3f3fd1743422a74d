/*
 * Draws a phone number request in one of three stages: waiting for the other side, to be answered
 * by the viewer, or rejected. The backend's status is mapped to a stage, which picks the header,
 * the colours and the foot of the card. The backend's statusName fills the foot in each stage, as
 * a sentence in the notes and as the phone number above the answer buttons.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Row, SeparatorLine, Text } from '@/components/DesignKit';
import type { MessageProps } from '@/components/messages/messageRules';
import { Markdown } from '@/components/text/Markdown';
import type { PhoneSharingDetail, SHARE_PHONE_INFO_MESSAGE_STATUS } from '@/models/chat/cardDetails';
import { acceptPhoneSharingService, rejectPhoneSharingService } from '@/services/chat/chatServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { formatNumberPhone } from '@/utils/formatting';

import { AnswerButtons } from './AnswerButtons';
import { CardShadowMessage } from './CardShadowMessage';
import { StatusStrip } from './StatusStrip';

/**
 * Several statuses share a stage, so the card branches on the stage alone. A status that isn't
 * listed has no stage and leaves the card with only its separator line.
 */
const stages: Partial<Record<SHARE_PHONE_INFO_MESSAGE_STATUS, 'waiting' | 'toAnswer' | 'rejected'>> = {
  WAIT_FOR_RESPONSE: 'waiting',
  ANSWER_PHONE_SHARING_RESPONSE: 'toAnswer',
  ANSWER_PHONE_SHARING_RESPONSE_NOT_VERIFY_PHONE_NUMBER: 'toAnswer',
  REJECT_SEND_PHONE_NUMBER: 'rejected',
  REJECT_SEND_PHONE_NUMBER_OTHER: 'rejected',
};

/** A request for a phone number that is unanswered or was refused. */
export function PhoneRequestCard({ message }: MessageProps<PhoneSharingDetail>) {
  const { status, statusName, fullname } = message.detail ?? {};
  // A missing status passes through as undefined, which matches no branch below.
  const stage = status && stages[status];
  const isRejected = stage === 'rejected';

  // Rejection also tints the whole card pink, so the separator turns white to stay visible on it.
  return (
    <CardShadowMessage tint={isRejected ? AppColors.secondary_pink : undefined} containerStyle={styles.card}>
      <Row style={styles.header}>{!!stage && <PhoneSharingHeader headline={fullname} />}</Row>
      <SeparatorLine color={isRejected ? AppColors.white : AppColors.tertiary_grey_3} />
      {stage === 'waiting' && <PhoneSharingWaitingNote text={statusName} />}
      {isRejected && <PhoneSharingRejectedNote text={statusName} />}
      {stage === 'toAnswer' && (
        <PhoneSharingAnswer
          phoneNumber={statusName}
          isVerified={status === 'ANSWER_PHONE_SHARING_RESPONSE'}
          chatMessageId={String(message.id)}
        />
      )}
    </CardShadowMessage>
  );
}

/**
 * The headline takes the remaining width of the row, so a long name wraps beside the icon.
 */
const PhoneSharingHeader = ({ headline }: { headline?: string }) => (
  <>
    <Icon icon="phone_callback" />
    <Markdown styles={{ text: styles.headline }}>{headline}</Markdown>
  </>
);

const PhoneSharingWaitingNote = ({ text }: { text?: string }) => <StatusStrip text={text} textStyle={styles.waiting} />;

/**
 * The refusal text goes through Markdown, unlike the waiting note, so its markup is rendered and
 * not shown as typed.
 */
const PhoneSharingRejectedNote = ({ text }: { text?: string }) => (
  <StatusStrip text={text} isMarkdown textStyle={styles.rejected} />
);

interface PhoneSharingAnswerProps {
  /**
   * Taken from statusName, which in this stage is formatted as a number.
   */
  phoneNumber?: string;
  /**
   * False for the NOT_VERIFY status, where accepting may fail for a reason that the user has to
   * read.
   */
  isVerified: boolean;
  /**
   * The message id as text, the form in which both services receive it.
   */
  chatMessageId: string;
}

/**
 * Both answers are tied to the message and not to the conversation. Because the buttons are
 * exclusive, the number can't be refused while a request to share it is still running.
 */
const PhoneSharingAnswer = ({ phoneNumber, isVerified, chatMessageId }: PhoneSharingAnswerProps) => (
  <View style={styles.answer}>
    <Row justifyContent="center" style={styles.numberRow}>
      <Icon icon="contact_phone" />
      <Text style={styles.number}>{formatNumberPhone(phoneNumber)}</Text>
    </Row>
    <AnswerButtons
      cardId={chatMessageId}
      acceptTitle="Chia sẻ"
      exclusive
      // Only the backend can say what is missing before the number can be shared.
      showsErrorMessage={!isVerified}
      onAccept={() => acceptPhoneSharingService(chatMessageId)}
      onReject={() => rejectPhoneSharingService(chatMessageId)}
    />
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: AppSpaces.S8 },
  header: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  headline: { flex: 1, fontSize: FSize.S12, lineHeight: 22 },
  waiting: { color: AppColors.tertiary_grey, fontStyle: 'italic' },
  rejected: { color: AppColors.error, fontStyle: 'italic' },
  answer: { gap: AppSpaces.S16, padding: AppSpaces.S16 },
  numberRow: { gap: AppSpaces.S16 },
  number: { fontSize: FSize.S16, fontWeight: '700' },
});
