/*
 * Lets a member whose session expired sign in again without leaving what he had open. The stored
 * profile decides the way: a social account sees only the button of its provider, any other
 * account gets PasswordForm. A successful password sign-in goes to storeSignIn together with the
 * freshly loaded profile. Two further buttons lead out, one to the full sign-in screen and one to
 * logging out.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Button, Close, InputTitle, Text } from '@/components/DesignKit';
import { storeSignIn } from '@/flows/session/storeSignIn';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { SESSION_EXPIRED_TEXT } from '@/models/ApiError';
import { tolvoSignInService } from '@/services/signIn/accountServices';
import { withProfile } from '@/services/signIn/withProfile';
import { LoginSuccessAction } from '@/state/Login/actions';
import { userProfileSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { alertAccountFailure } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { toContact, toIdentifier } from '../containsOnlyNumbers';
import { SignInPage } from '../parts/SignInPage';
import { isSocial, SocialSignInButtons } from '../SocialSignInButtons/SocialSignInButtons';

/**
 * Names shown to the user, by account type. The lookup happens only after isSocial has accepted
 * the type, so a further social type needs an entry here too.
 */
const providers = { APPLE: 'Apple', FACEBOOK: 'Facebook', GOOGLE: 'Google' };

interface SignInAgainProps {
  onClose: () => void;
  /**
   * Doesn't log out by itself: SessionPage reacts by showing SessionExpired in place of this form.
   */
  onLeave: () => void;
}

/** Signs a member in again in the way that he did before. */
export function SignInAgain({ onClose, onLeave }: SignInAgainProps) {
  const { accountType, fullname } = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  const { form, scrollToEnd } = useScrollToEnd();

  // The layer lies above the other screens, so it is closed before navigating, or it would cover
  // the screen that opens. The flow 'SIGNIN' selects the plain form there and not the seller's.
  const signInOtherwise = () => {
    onClose();
    NavigationServices.navigate('InAppAuthStack', { screen: 'SignIn', flow: 'SIGNIN' });
  };

  return (
    <SignInPage
      right={<Close onPress={onClose} />}
      title={SESSION_EXPIRED_TEXT}
      description="Đăng nhập lại để tiếp tục. Những gì bạn đang làm vẫn được giữ nguyên."
      form={form}
      footer={<Button type="clear" title="Đăng xuất" onPress={onLeave} />}
    >
      <View style={styles.form}>
        {isSocial(accountType) ? (
          <View style={styles.provider}>
            <Text style={styles.name}>{fullname}</Text>
            <Text style={styles.grey}>{`Đăng nhập bằng ${providers[accountType]}`}</Text>
            <SocialSignInButtons accountType={accountType} />
          </View>
        ) : (
          <PasswordForm onFocus={scrollToEnd} />
        )}
        <Button
          type="clear"
          title={isSocial(accountType) ? 'Dùng tài khoản khác' : 'Quên mật khẩu hoặc dùng tài khoản khác?'}
          onPress={signInOtherwise}
        />
      </View>
    </SignInPage>
  );
}

/**
 * Keeps account and password as local state, so what was typed survives a failed request and can
 * be sent again.
 */
function PasswordForm({ onFocus }: { onFocus: () => void }) {
  const profile = useSelector(userProfileSelector.selector, userProfileSelector.equalityFn);
  // The default applies only when registerPhoneNumber is undefined. A null passes through and is
  // caught by the ?? in the next line.
  const { accountType, email, phoneNumber, registerPhoneNumber = phoneNumber } = profile;
  const [account, setAccount] = useState((accountType === 'EMAIL' ? email : registerPhoneNumber) ?? email ?? '');
  const [password, setPassword] = useState('');

  const { send, sending } = useMountedRequest(
    withProfile(tolvoSignInService),
    ({ data, profile: signedIn }) => {
      // An answer without a token stores nothing and leaves the form as it is.
      if (data?.token) {
        storeSignIn(LoginSuccessAction({ token: data.token }, 'username/password'), data.status, signedIn);
      }
    },
    error => alertAccountFailure(error),
  );
  const submit = () => {
    Keyboard.dismiss();
    if (password) {
      // toIdentifier normalizes the text first, and toContact then chooses between the phoneNumber
      // and email fields. Typing 0912345678 sends phoneNumber +84912345678.
      void send({ ...toContact(toIdentifier(account)), password });
    }
  };

  return (
    <>
      <InputTitle
        autoCapitalize="none"
        autoComplete="username"
        autoCorrect={false}
        keyboardType="email-address"
        maxLength={256}
        onChangeText={setAccount}
        onFocus={onFocus}
        title="Email hoặc số điện thoại"
        value={account}
      />
      <InputTitle
        autoComplete="current-password"
        maxLength={255}
        onChangeText={setPassword}
        onFocus={onFocus}
        onSubmitEditing={submit}
        returnKeyType="go"
        secureTextEntry
        title="Mật khẩu"
        value={password}
      />
      <Button loading={sending} onPress={submit} title="Đăng nhập" />
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: AppSpaces.S16, marginTop: AppSpaces.S24 },
  provider: { alignItems: 'center', gap: AppSpaces.S8 },
  name: { fontWeight: '700' },
  grey: { color: AppColors.tertiary_grey },
});
