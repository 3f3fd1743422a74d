/*
 * Settles on one starting address, hands it to the shared mail hook and lets the shared e-mail
 * page draw the result. The address comes from the route first, then from the profile. The hook's
 * callback carries the address it reports to SendEmailAgain, so that screen does not have to look
 * it up again.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { userProfileSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

import { EmailPage } from '../parts/EmailPage';
import { useVerificationMail } from '../parts/useVerificationMail';

/** Asks for the mail whose link verifies the user's e-mail address. */
export function ConfirmEmail() {
  const params = useParams<'ConfirmEmail'>();
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const navigation = useStackNavigation();
  // With || an empty route address falls through to the profile's, and '' is the last resort,
  // which makes the field editable. State keeps the first result, so a later profile update cannot
  // change the address or lock the field.
  const [initialEmail] = useState(params.email || profile.email || '');
  const mail = useVerificationMail(initialEmail, emailVerify => navigation.navigate('SendEmailAgain', { emailVerify }));

  return (
    <EmailPage
      title="Xác minh thư điện tử của bạn."
      text="Để tăng tính xác thực cho tài khoản, Morvani khuyên bạn nên nhập chính xác email của mình để được chăm sóc một cách tốt nhất."
      mail={mail}
      isEditable={!initialEmail}
      button={{ title: 'Tiếp theo', loading: mail.isSending, onPress: mail.submit }}
    >
      <Text style={styles.note}>Morvani sẽ gửi email xác thực qua email này của bạn.</Text>
    </EmailPage>
  );
}

const styles = StyleSheet.create({ note: { color: AppColors.tertiary_grey, fontSize: FSize.S12 } });
