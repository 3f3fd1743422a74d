/*
 * Puts a question beside a plain text button that requests a code, and builds the resend control
 * on that row. `useResendCountdown` turns the time of the last code into the button's disabled
 * state and the seconds shown after it. A successful request closes the keyboard and hands the
 * response to the parent, whose new `timeSent` starts the next wait.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import type { ButtonProps } from '@/components/buttons/Button';
import { Button, Row, Text } from '@/components/DesignKit';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { failureAlert } from '@/utils/functional/explainFailure';

import { useResendCountdown } from './useResendCountdown';

/**
 * The button's own props are passed on, but `buttonStyle`, `height` and `type` are set after them,
 * so a caller's values for these have no effect.
 */
type CodeRequestRowProps = ButtonProps & { question: string; children?: ReactNode };

/** A prompt followed by a button that requests a code. */
export const CodeRequestRow = ({ question, children, ...button }: CodeRequestRowProps) => (
  <Row justifyContent="center" style={styles.row}>
    <Text style={styles.question}>{question}</Text>
    <Button {...button} buttonStyle={styles.button} height={AppSpaces.S44} type="clear" />
    {children}
  </Row>
);

interface ResendRowProps<Result> {
  /** When the last code was sent. */
  timeSent?: number;
  resend: () => Promise<Result>;
  /**
   * The caller has to record the new sending time here. Without a changed `timeSent` the countdown
   * doesn't restart, and the button stays enabled.
   */
  onSent: (response: Result) => void;
}

/** A resend button, disabled until the countdown ends. */
export function ResendRow<Result>({ timeSent, resend, onSent }: ResendRowProps<Result>) {
  // A missing `timeSent` counts as time 0, long past, so the button is enabled at once.
  const { isOver, secondsLeft } = useResendCountdown(timeSent);
  const { send, sending } = useMountedRequest(
    resend,
    response => {
      Keyboard.dismiss();
      onSent(response);
    },
    failureAlert('Lỗi', 'Xảy ra lỗi gửi lại. Vui lòng thử lại'),
  );
  return (
    <CodeRequestRow
      disabled={!isOver}
      disabledTitleStyle={styles.resend}
      loading={sending}
      onPress={() => void send()}
      question="Không nhận được mã? "
      title="Gửi lại"
      titleStyle={styles.resend}
    >
      {!!secondsLeft && <Text style={styles.count}>(trong {secondsLeft} giây)</Text>}
    </CodeRequestRow>
  );
}

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap' },
  question: { color: AppColors.tertiary_grey },
  button: { paddingHorizontal: 0 },
  resend: { color: AppColors.primary_green, fontWeight: '700' },
  count: { color: AppColors.primary_green, fontVariant: ['tabular-nums'], marginLeft: AppSpaces.S4 },
});
