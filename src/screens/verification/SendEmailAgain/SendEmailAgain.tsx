/*
 * Shows the address that the verification mail went to and offers to send it once more. The link
 * below the page and the shared e-mail page use the same mail object, so a resend takes the
 * address that the page shows. The main button sends nothing and only returns to the root of the
 * stack.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { EmailPage } from '../parts/EmailPage';
import { useVerificationMail } from '../parts/useVerificationMail';

/** The verification mail is on its way, and can be sent again. */
export function SendEmailAgain() {
  // State holds the params of the first render. A missing address becomes '', which makes the
  // field editable so that the user can still type one.
  const [{ emailVerify = '' }] = useState(useParams<'SendEmailAgain'>());
  const navigation = useStackNavigation();
  // ConfirmEmail passes a callback that navigates here; this screen passes none, since it is
  // already the place to resend from.
  const mail = useVerificationMail(emailVerify);

  return (
    <EmailPage
      title="Xác minh thư điện tử của bạn"
      text="Hãy bấm vào đường link xác thực mà Morvani đã gửi cho bạn qua email bên dưới để hoàn tất việc xác minh thư điện tử.."
      mail={mail}
      isEditable={!emailVerify}
      isFramed
      button={{ title: 'Xong', onPress: () => navigation.popToTop() }}
    >
      <Row style={styles.row}>
        <Text style={styles.small}>Chưa nhận được email?</Text>
        <TouchableDebounce hitSlop={HitSlop} loading={mail.isSending} onPress={mail.submit}>
          <Text style={[styles.small, styles.link]}>Gửi lại</Text>
        </TouchableDebounce>
      </Row>
    </EmailPage>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: AppSpaces.S4, justifyContent: 'center' },
  small: { fontSize: FSize.S12 },
  link: { color: AppColors.primary_green, fontWeight: '700' },
});
