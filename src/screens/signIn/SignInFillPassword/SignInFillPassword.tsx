/*
 * Asks for the password of an account that is known to exist. On success the account type splits
 * the path: a current account ends the sign-in through useEndSignIn, a legacy one goes on to
 * create a new password with its token passed along as a parameter. A guest may be asked for his
 * consent before the request is sent. The button for a forgotten password leads to the code
 * screen, for an email only after a code has been requested.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { Back, Button, InputTitle } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useWhenFocused } from '@/hooks/navigation/useWhenFocused';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { alert } from '@/platform/alert/alert';
import { requestOtpForgotPasswordService, tolvoSignInService } from '@/services/signIn/accountServices';
import { withProfile } from '@/services/signIn/withProfile';
import { SentOtpAction as SentResetCodeAction } from '@/state/ForgotPassword/actions';
import { LoginSuccessAction } from '@/state/Login/actions';
import { SentOtpAction, SetContextAction } from '@/state/SignUp/actions';
import { AppSpaces } from '@/theme/sizes';
import { alertAccountFailure, InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { containsOnlyNumbers, toContact } from '../containsOnlyNumbers';
import { SignInPage } from '../parts/SignInPage';
import { useEndSignIn } from '../useEndSignIn';
import { useGuestConsent } from '../useGuestConsent';
import { useGuestId } from '../useGuestId';
import { useSignInRequest } from '../useSignInRequest';

/** Password sign-in for an existing account. */
export function SignInFillPassword() {
  // Despite its name the parameter can also hold an email, hence the new name here.
  const { phoneNumber: identifier } = useParams<'SignInFillPassword'>();
  const [password, setPassword] = useState('');
  const guestId = useGuestId();
  const dispatch = useDispatch();
  const askGuest = useGuestConsent();
  const endSignIn = useEndSignIn(350);
  const whenFocused = useWhenFocused();
  const { form, scrollToEnd } = useScrollToEnd();

  // askGuest receives the request as a function, so nothing is sent until the guest has agreed.
  // withProfile then adds the profile that endSignIn needs below.
  const signIn = useSignInRequest(
    (request: Parameters<typeof tolvoSignInService>[0]) => askGuest(() => withProfile(tolvoSignInService)(request)),
    (response, request) => {
      // Without a token there is nothing to go on with. The optional chaining also covers a call
      // that ended without any response.
      if (!response?.data?.token) {
        return;
      }
      const { token, status, isPellinoAccount, defaultAvatar, defaultFullname } = response.data;
      // Only an explicit true counts, so an answer that lacks the field is handled as a legacy
      // account.
      if (isPellinoAccount === true) {
        const signedIn = LoginSuccessAction({ token }, 'username/password');
        // The last argument tells whether a guest signed in. It is read from the request, so it
        // describes the account at the time of sending, even if the store has changed since.
        endSignIn(signedIn, status, response.profile, request.guestId !== undefined);
        return;
      }
      // A legacy account must be converted before its token becomes the session.
      whenFocused(() => {
        // Both dispatches come before the navigation, so the next screen finds the context and the
        // suggested name and avatar in the store when it opens.
        dispatch(SetContextAction('phone_convert'));
        dispatch(SentOtpAction({ timeSentOtp: Date.now(), defaultAvatar, defaultUserName: defaultFullname }));
        NavigationServices.navigate('SignUpCreatePassword', { convertToken: token });
      });
    },
    ({ message }) => InfoAlert('Lỗi', message || 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.'),
  );

  // Shared by both ways to the code screen: directly for a phone number, after the request for an
  // email.
  const enterResetCode = () => NavigationServices.navigate('ForgotPasswordVerifyOTP', { phoneNumber: identifier });

  const resetCode = useMountedRequest(
    requestOtpForgotPasswordService,
    () => {
      // The time is taken when the code has been sent and not when the screen gets the focus back,
      // which may be much later.
      dispatch(SentResetCodeAction({ timeSentOtp: Date.now() }));
      whenFocused(() => {
        Keyboard.dismiss();
        enterResetCode();
      });
    },
    alertAccountFailure,
  );

  // Serves both the button and the keyboard's go key. With an empty password it only closes the
  // keyboard.
  const submit = () => {
    Keyboard.dismiss();
    if (password) {
      // guestId is undefined unless the current user is a guest, and the success handler relies on
      // that to recognize one.
      signIn.send({ ...toContact(identifier), password, guestId });
    }
  };

  const resetPassword = () => {
    Keyboard.dismiss();
    // A number in the form +84912345678 takes this branch too, so the leading plus doesn't make it
    // an email.
    if (containsOnlyNumbers(identifier)) {
      enterResetCode();
      return;
    }
    // An email is sent as soon as the user confirms, so the dialog shows the address first.
    // Cancelling requests nothing.
    alert('Lấy mã OTP', `Morvani sẽ gửi OTP về ${identifier}`, [
      { text: 'Huỷ', style: 'cancel' },
      { text: 'Xác nhận', onPress: () => resetCode.send({ email: identifier }) },
    ]);
  };

  return (
    <SignInPage form={form} left={<Back onPress={NavigationServices.goBack} />} title="Nhập mật khẩu">
      <InputTitle
        autoComplete="current-password"
        maxLength={255}
        onChangeText={setPassword}
        onFocus={scrollToEnd}
        onSubmitEditing={submit}
        returnKeyType="go"
        secureTextEntry
        style={styles.password}
        title="Mật khẩu"
        value={password}
      />
      <Button
        buttonStyle={styles.forgotten}
        loading={resetCode.sending}
        onPress={resetPassword}
        title="Quên mật khẩu?"
        type="clear"
      />
      <Button loading={signIn.sending} onPress={submit} title="Tiếp tục" />
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  password: { marginTop: AppSpaces.S24 },
  forgotten: { alignSelf: 'center', marginVertical: AppSpaces.S8 },
});
