/*
 * Sets a new password and signs the user in with the token that comes back. The request joins
 * three values from different places: the typed password, the reset token from the route and the
 * verified address from the store. A success goes to `endSignIn` together with the profile, and
 * any failure shows an alert and leaves the typed password in place.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { Button, InputTitle } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { forgotPasswordCreateNewPasswordService } from '@/services/signIn/accountServices';
import { withProfile } from '@/services/signIn/withProfile';
import { LoginSuccessAction } from '@/state/Login/actions';
import type { RootState } from '@/state/store';
import { AppSpaces } from '@/theme/sizes';
import { alertFailure, InfoAlert } from '@/utils/functional/alerts';

import { toContact } from '../containsOnlyNumbers';
import { SignInPage } from '../parts/SignInPage';
import { useEndSignIn } from '../useEndSignIn';

/**
 * The length check, the field's limit and the iOS password rules share these bounds. The
 * Vietnamese texts spell out 6-12 themselves and must be changed along with them.
 */
const MIN_LENGTH = 6;
const MAX_LENGTH = 12;

/** Last step of a password reset: sets the new password and signs the user in. */
export function ForgotPasswordCreatePassword() {
  const { tokenResetPassword } = useParams<'ForgotPasswordCreatePassword'>();
  // The code screen stores this just before it opens this one.
  const phoneVeryfied = useSelector((state: RootState) => state.ForgotPassword.phoneVeryfied);
  // The stack closes first, and the interrupted action resumes after these 450 milliseconds.
  const endSignIn = useEndSignIn(450);
  const { form, scrollToEnd } = useScrollToEnd();
  const [password, setPassword] = useState('');
  // Undefined until something is typed, so an untouched field counts as neither valid nor invalid.
  const [isValid, setIsValid] = useState<boolean>();
  const { send, sending } = useMountedRequest(
    withProfile(forgotPasswordCreateNewPasswordService),
    ({ data, profile }) => {
      // A response can succeed and still hold no token. Nobody can be signed in then, so it is
      // handled as a failure.
      if (data?.token) {
        endSignIn(LoginSuccessAction({ token: data.token }, 'username/password'), data.status, profile);
      } else {
        alertFailure();
      }
    },
    error => alertFailure(error),
  );

  const change = (text: string) => {
    setPassword(text);
    if (text) {
      // Both bounds are included: 5 characters fail, 6 and 12 pass.
      setIsValid(text.length >= MIN_LENGTH && text.length <= MAX_LENGTH);
    }
  };

  const create = () => {
    Keyboard.dismiss();
    // `isValid` isn't checked here: a password of the wrong length is still sent, and the
    // backend's answer is shown.
    if (password && tokenResetPassword && phoneVeryfied) {
      void send({ ...toContact(phoneVeryfied), password, tokenResetPassword });
    } else {
      InfoAlert('Lỗi', 'Thiếu dữ liệu');
    }
  };

  return (
    <SignInPage
      description="Mật khẩu phải từ 6-12 ký tự và không sử dụng các ký tự đặc biệt."
      footer={<Button loading={sending} onPress={create} title="Tạo mật khẩu" />}
      form={form}
      title="Tạo mật khẩu mới"
    >
      <InputTitle
        autoComplete="new-password"
        inValidMessage="Mật khẩu không hợp lệ. Từ 6-12 ký tự"
        isValid={isValid}
        maxLength={MAX_LENGTH}
        onChangeText={change}
        onFocus={scrollToEnd}
        onSubmitEditing={create}
        // Without these rules iOS suggests passwords that are too long for the field.
        passwordRules={`minlength: ${MIN_LENGTH}; maxlength: ${MAX_LENGTH};`}
        secureTextEntry
        style={styles.field}
        title="Mật khẩu"
        value={password}
        verifyTick={isValid}
      />
    </SignInPage>
  );
}

const styles = StyleSheet.create({ field: { marginTop: AppSpaces.S24 } });
