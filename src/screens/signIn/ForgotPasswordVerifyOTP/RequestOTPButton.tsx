import { StyleSheet } from 'react-native';

import { useRequest } from '@/hooks/requests/useRequest';
import { requestOTPToChangePasswordService } from '@/services/signIn/accountServices';
import { InfoAlert } from '@/utils/functional/alerts';

import { CodeRequestRow } from '../parts/ResendRow';

const PROMISE =
  'Morvani đã nhận được yêu cầu OTP của Bạn. Chúng tôi sẽ gửi OTP qua SMS trong vòng 24 giờ. ' +
  'Khi có được OTP, Bạn hãy vào lại màn hình này và xác nhận OTP nhé. Xin lỗi bạn vì sự bất tiện này';

/** Codes to a phone number are sent by hand: nobody waits for one on the screen. */
export function RequestOTPButton({ phoneNumber }: { phoneNumber: string }) {
  const { send, sending } = useRequest(
    requestOTPToChangePasswordService,
    () => InfoAlert('Thành công', PROMISE),
    () => InfoAlert('Lỗi', 'Xảy ra lỗi. Vui lòng thử lại.'),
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
