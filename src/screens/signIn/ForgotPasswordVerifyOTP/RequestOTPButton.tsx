/*
 * Asks for a reset code to be sent to a phone number and reports the outcome in an alert. Success
 * means only that the request was received, so the user has to come back to this screen with the
 * code later.
 */
import { StyleSheet } from 'react-native';

import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { requestOTPToChangePasswordService } from '@/services/signIn/accountServices';
import { InfoAlert } from '@/utils/functional/alerts';
import { failureAlert } from '@/utils/functional/explainFailure';

import { CodeRequestRow } from '../parts/ResendRow';

const REQUEST_RECEIVED_MESSAGE =
  'Morvani đã nhận được yêu cầu OTP của Bạn. Chúng tôi sẽ gửi OTP qua SMS trong vòng 24 giờ. ' +
  'Khi có được OTP, Bạn hãy vào lại màn hình này và xác nhận OTP nhé. Xin lỗi bạn vì sự bất tiện này';

/** Reset codes for phone numbers are sent manually, within a day, so there is no countdown. */
export function RequestOTPButton({ phoneNumber }: { phoneNumber: string }) {
  // Both outcomes are handled in these callbacks, which is why the press handler can drop the
  // promise from `send`.
  const { send, sending } = useMountedRequest(
    requestOTPToChangePasswordService,
    () => InfoAlert('Thành công', REQUEST_RECEIVED_MESSAGE),
    failureAlert('Lỗi', 'Xảy ra lỗi. Vui lòng thử lại.'),
  );
  return (
    <CodeRequestRow
      loading={sending}
      onPress={() => void send(phoneNumber)}
      question="Nếu chưa có OTP? Hãy nhấn "
      title="Yêu cầu mã OTP"
      titleStyle={styles.link}
    />
  );
}

const styles = StyleSheet.create({ link: { textDecorationLine: 'underline' } });
