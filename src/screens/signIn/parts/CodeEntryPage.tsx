/*
 * Holds the typed code and takes it through verification, leaving the service and the next step to
 * the screen that uses it. `confirm` sends the code with the address, and the outcome takes one of
 * three ways: a proof goes to `onVerified`, an empty result shows an error under the boxes, and a
 * failed request raises an alert. The address decides whether the hint about the spam folder
 * appears.
 */
import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Back, Button, Text } from '@/components/DesignKit';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { AppColors } from '@/theme/colors';
import { InfoAlert } from '@/utils/functional/alerts';
import { failureAlert } from '@/utils/functional/explainFailure';
import { NavigationServices } from '@/utils/NavigationServices';

import { containsOnlyNumbers } from '../containsOnlyNumbers';

import { CODE_LENGTH, CodeEntry } from './CodeEntry';
import { SignInPage } from './SignInPage';

interface CodeEntryPageProps<Proof> {
  /** The phone number or email address that the code was sent to. */
  phoneNumber?: string;
  description: string;
  /** Resolves to undefined when the code is wrong. */
  verify: (phoneNumber: string, code: string) => Promise<Proof | undefined>;
  /**
   * Receives the address that was sent with the code, so the caller can record exactly what was
   * verified.
   */
  onVerified: (proof: Proof, phoneNumber: string) => void;
  /** Controls for requesting another code. */
  children?: ReactNode;
}

/** Asks for the one-time code that verifies a phone number or email address. */
export function CodeEntryPage<Proof>({
  phoneNumber,
  description,
  verify,
  onVerified,
  children,
}: CodeEntryPageProps<Proof>) {
  const whenFocused = useWhenFocused();
  const { form, scrollToEnd } = useScrollToEnd();
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();
  const { send, sending } = useMountedRequest(
    verify,
    (proof, verified) => {
      // The test is for truthiness, so `verify` must not resolve to false, 0 or an empty string
      // for a correct code.
      if (proof) {
        whenFocused(() => {
          Keyboard.dismiss();
          onVerified(proof, verified);
        });
      } else {
        setError('Sai mã OTP');
      }
    },
    failureAlert('Lỗi', 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.'),
  );

  const confirm = () => {
    // The button and the keyboard's submit key both end here, so the check can't rely on a
    // disabled button. "123" or a missing address leads to the alert, and nothing is sent.
    if (phoneNumber && code.length === CODE_LENGTH) {
      void send(phoneNumber, code);
    } else {
      InfoAlert('Thông tin không hợp lệ', 'Vui lòng kiểm tra OTP');
    }
  };

  return (
    <SignInPage
      description={
        <>
          {description}
          {'\n'}
          <Text style={styles.address}>{phoneNumber}</Text>
        </>
      }
      footer={<Button loading={sending} onPress={confirm} title="Xác nhận" />}
      form={form}
      left={<Back onPress={NavigationServices.goBack} />}
      title="Nhập mã xác nhận"
    >
      <CodeEntry code={code} error={error} onChange={setCode} onFocus={scrollToEnd} onSubmit={confirm} />
      {/* A new code would invalidate the one being verified. */}
      <View style={{ pointerEvents: sending ? 'none' : 'auto' }}>{children}</View>
      {!containsOnlyNumbers(phoneNumber) && <Text style={styles.hint}>Kiểm tra thêm Thư Rác nếu không thấy OTP</Text>}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  address: { fontWeight: '700' },
  hint: { color: AppColors.tertiary_grey, textAlign: 'center' },
});
