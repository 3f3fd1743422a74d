import { type ReactNode, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Back, Button, Text } from '@/components/DesignKit';
import { useRequest } from '@/hooks/requests/useRequest';
import { AppColors } from '@/theme/colors';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { containsOnlyNumbers } from '../containsOnlyNumbers';

import { CODE_LENGTH, CodeEntry } from './CodeEntry';
import { SignInPage, useFormEnd } from './SignInPage';

interface CodeEntryPageProps<Proof> {
  /** Whose code it is: a phone number or an e-mail address. */
  phoneNumber?: string;
  description: string;
  /** Answers with nothing when the code is wrong. */
  verify: (phoneNumber: string, code: string) => Promise<Proof | undefined>;
  onVerified: (proof: Proof, phoneNumber: string) => void;
  /** Ways to get another code. */
  children?: ReactNode;
}

/** Takes the one-time code that shows whose a phone number or an e-mail address is. */
export function CodeEntryPage<Proof>({
  phoneNumber,
  description,
  verify,
  onVerified,
  children,
}: CodeEntryPageProps<Proof>) {
  const { form, showEnd } = useFormEnd();
  const [code, setCode] = useState('');
  const [error, setError] = useState<string>();
  const { send, sending } = useRequest(
    verify,
    (proof, verified) => {
      if (proof) {
        Keyboard.dismiss();
        onVerified(proof, verified);
      } else {
        setError('Sai mã OTP');
      }
    },
    () => InfoAlert('Lỗi', 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.'),
  );

  const confirm = () => {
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
      <CodeEntry code={code} error={error} onChange={setCode} onFocus={showEnd} onSubmit={confirm} />
      {/* Another code would take the place of the one that is being checked. */}
      <View style={{ pointerEvents: sending ? 'none' : 'auto' }}>{children}</View>
      {!containsOnlyNumbers(phoneNumber) && <Text style={styles.hint}>Kiểm tra thêm Thư Rác nếu không thấy OTP</Text>}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  address: { fontWeight: '700' },
  hint: { color: AppColors.tertiary_grey, textAlign: 'center' },
});
