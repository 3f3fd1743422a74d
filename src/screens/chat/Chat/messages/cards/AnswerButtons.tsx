import { StyleSheet } from 'react-native';

import { Button, Row } from '@/components/DesignKit';
import { useSubmit } from '@/hooks/requests/useSubmit';
import type { ApiError } from '@/models/ApiError';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

const FAILURE_TEXT = 'Thao tác thất bại. Vui lòng thử lại!';

interface AnswerButtonsProps {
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
  acceptTitle = 'Chấp nhận',
  onAccept,
  onReject,
  barColor,
  exclusive = false,
  showsErrorMessage = false,
}: AnswerButtonsProps) {
  // Not `useRequest`: a failure must be reported even if the card has scrolled away.
  const report = (error: ApiError) =>
    showToastEx((showsErrorMessage && error.message) || FAILURE_TEXT, { duration: 'long' });
  const accept = useSubmit(() => onAccept().catch(report));
  const reject = useSubmit(() => onReject().catch(report));

  const look = { height: barColor ? 40 : 48, buttonStyle: styles.button, titleStyle: !!barColor && styles.barTitle };
  return (
    <Row bg={barColor} style={barColor ? styles.bar : styles.row}>
      <Button
        {...look}
        title={acceptTitle}
        loading={accept.submitting}
        disabled={exclusive && reject.submitting}
        onPress={() => accept.submit()}
      />
      <Button
        {...look}
        title="Từ chối"
        buttonColor={barColor ? AppColors.white : AppColors.tertiary_grey_3}
        loading={reject.submitting}
        disabled={exclusive && accept.submitting}
        onPress={() => reject.submit()}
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
