import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button, Row } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import { useInterval } from '@/hooks/timing/useInterval';
import { type ApiError, isRejected } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { useChat } from '../../ChatContext';

const REJECT = 'Từ chối';
const NEW_COPY_TIMEOUT_MS = 3000;
const FAILURE_TEXT = 'Thao tác thất bại. Vui lòng thử lại!';

interface AnswerButtonsProps {
  /** The message's id. */
  cardId?: number | string;
  acceptTitle?: string;
  onAccept(): Promise<unknown>;
  onReject(): Promise<unknown>;
  /** Shows smaller buttons on a bar of this colour. */
  barColor?: string;
  /** Disables each button while the other one's call runs. */
  exclusive?: boolean;
  /** Reports a failure in the backend's words. */
  showsErrorMessage?: boolean;
}

/** A card's two answers. After a success they stay off until the backend's new copy of the card takes their place. */
export function AnswerButtons({
  cardId,
  acceptTitle = 'Chấp nhận',
  onAccept,
  onReject,
  barColor,
  exclusive = false,
  showsErrorMessage = false,
}: AnswerButtonsProps) {
  // Without a response nobody knows yet whether the answer has failed.
  const showFailure = (error: ApiError) =>
    showToastEx(((showsErrorMessage || !isRejected(error)) && error.message) || FAILURE_TEXT, { duration: 'long' });
  const { reloadAll } = useChat();
  const [isAnswered, setAnswered] = useState(false);
  // The copy comes over the socket, which may be down while calls go through.
  useInterval(reloadAll, isAnswered ? NEW_COPY_TIMEOUT_MS : undefined);

  const answer = {
    id: cardId,
    showFailure,
    onSuccess: () => setAnswered(true),
    // The card may have been answered already, by a call whose response was lost.
    onFailure: () => void reloadAll(),
  };
  const accept = useRequest(onAccept, { ...answer, name: acceptTitle });
  const reject = useRequest(onReject, { ...answer, name: REJECT });

  const look = { height: barColor ? 40 : 48, buttonStyle: styles.button, titleStyle: !!barColor && styles.barTitle };
  return (
    <Row bg={barColor} style={barColor ? styles.bar : styles.row}>
      <Button
        {...look}
        title={acceptTitle}
        loading={accept.sending}
        disabled={isAnswered || (exclusive && reject.sending)}
        onPress={() => accept.send()}
      />
      <Button
        {...look}
        title={REJECT}
        buttonColor={barColor ? AppColors.white : AppColors.tertiary_grey_3}
        loading={reject.sending}
        disabled={isAnswered || (exclusive && accept.sending)}
        onPress={() => reject.send()}
      />
    </Row>
  );
}

const styles = StyleSheet.create({
  row: { gap: AppSpaces.S16 },
  bar: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S12 },
  button: { flex: 1 },
  barTitle: { fontWeight: '700' },
});
