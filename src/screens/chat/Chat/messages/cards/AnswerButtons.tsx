import { StyleSheet } from 'react-native';

import { Button, Row } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import type { ApiError } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

const REJECT = 'Từ chối';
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

/** A card's two answers. Success changes nothing here: the backend sends a new copy of the card. */
export function AnswerButtons({
  cardId,
  acceptTitle = 'Chấp nhận',
  onAccept,
  onReject,
  barColor,
  exclusive = false,
  showsErrorMessage = false,
}: AnswerButtonsProps) {
  const showFailure = ({ message }: ApiError) =>
    showToastEx((showsErrorMessage && message) || FAILURE_TEXT, { duration: 'long' });
  const accept = useRequest(onAccept, { name: acceptTitle, id: cardId, showFailure });
  const reject = useRequest(onReject, { name: REJECT, id: cardId, showFailure });

  const look = { height: barColor ? 40 : 48, buttonStyle: styles.button, titleStyle: !!barColor && styles.barTitle };
  return (
    <Row bg={barColor} style={barColor ? styles.bar : styles.row}>
      <Button
        {...look}
        title={acceptTitle}
        loading={accept.sending}
        disabled={exclusive && reject.sending}
        onPress={() => accept.send()}
      />
      <Button
        {...look}
        title={REJECT}
        buttonColor={barColor ? AppColors.white : AppColors.tertiary_grey_3}
        loading={reject.sending}
        disabled={exclusive && accept.sending}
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
