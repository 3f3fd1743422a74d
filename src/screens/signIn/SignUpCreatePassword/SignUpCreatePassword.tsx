import { use, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Back, Button, InputTitle, SeparatorLine, Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import {
  convertMorvaniPhoneToDuskleafService,
  convertSocialToDuskleafService,
  enterRegistrationPasswordService,
} from '@/services/signIn/accountServices';
import { withProfile } from '@/services/signIn/withProfile';
import { LoginSuccessAction } from '@/state/Login/actions';
import { userProfileIdSelector } from '@/state/selectors';
import { SignUpSuccessAction } from '@/state/SignUp/actions';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackContext } from '../AuthStackContext';
import { toContact } from '../containsOnlyNumbers';
import { hasAccount } from '../hasAccount';
import { SignInPage } from '../parts/SignInPage';
import { TermsLine } from '../parts/TermsLine';
import { useEndSignIn } from '../useEndSignIn';
import { useGuestId } from '../useGuestId';

import { AccountAvatar } from './AccountAvatar';
import { useNameCheck } from './useNameCheck';
import { useScrollToSection } from './useScrollToSection';

const INVALID_PASSWORD = 'Mật khẩu không hợp lệ. Từ 6-12 ký tự';

/** Last step of a sign-up or conversion: avatar, name and password. */
export function SignUpCreatePassword() {
  const { convertToken } = useParams<'SignUpCreatePassword'>();
  const { context, defaultAvatar, defaultUserName, phoneVeryfied } = useSelector((state: RootState) => state.SignUp);
  const keepsPassword = context === 'phone_convert';
  // A phone conversion needs only a name and an avatar.
  const isSeller = use(AuthStackContext).flow === 'WILL_BE_SELLER' && !keepsPassword;
  const guestId = useGuestId();
  const endSignIn = useEndSignIn(450);
  const userId = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);

  const [name, setName] = useState(defaultUserName || undefined);
  const [password, setPassword] = useState<string>();
  const [personalTaxCode, setPersonalTaxCode] = useState('');
  const [permanentAddress, setPermanentAddress] = useState('');
  const [isUploading, setIsUploading] = useState(false);
  const nameCheck = useNameCheck(name, convertToken);
  const isPasswordValid = password === undefined ? undefined : password.length >= 6 && password.length <= 12;

  const passwordField = useRef<TextInput>(null);
  const taxCodeField = useRef<TextInput>(null);
  const addressField = useRef<TextInput>(null);
  const { form, saveOffset, scrollToSection } = useScrollToSection<'name' | 'password' | 'seller'>();

  const requestAccount = async (avatar: string) => {
    // If the debounced name check hasn't passed yet, run it now.
    const isComplete = (keepsPassword || isPasswordValid) && (nameCheck.isValid || (await nameCheck.check(name)));
    if (!isComplete || !name) {
      return 'incomplete';
    }
    const details = { avatar, fullname: name };
    if (keepsPassword) {
      return withProfile(convertMorvaniPhoneToDuskleafService)(details, convertToken);
    }
    if (!phoneVeryfied || !password) {
      return undefined;
    }
    if (context === 'social_convert') {
      return withProfile(convertSocialToDuskleafService)({ ...details, password, phoneNumber: phoneVeryfied });
    }
    return withProfile(enterRegistrationPasswordService)({
      ...details,
      ...toContact(phoneVeryfied),
      password,
      permanentAddress: permanentAddress || undefined,
      personalTaxCode: personalTaxCode || undefined,
      guestId,
    });
  };

  const { send, sending } = useMountedRequest(
    requestAccount,
    response => {
      if (response === 'incomplete') {
        // A field that is filled in, but wrongly, says so itself, maybe outside the visible part of the form.
        const mistakes = [nameCheck.message, password && !isPasswordValid && INVALID_PASSWORD];
        InfoAlert('Thông tin', ['Vui lòng nhập đủ thông tin', ...mistakes].filter(Boolean).join('\n'));
      } else if (response?.data?.token) {
        const { token, status } = response.data;
        const isConversion = context === 'phone_convert' || context === 'social_convert';
        // Not a guest who has signed in to a legacy account, and not a member who has registered another one.
        const isSamePerson = isConversion ? !convertToken || response.profile?.id === userId : guestId !== undefined;
        const signedIn = isSamePerson
          ? SignUpSuccessAction({ token }, 'phoneNumber')
          : LoginSuccessAction({ token }, 'username/password');
        endSignIn(signedIn, status, response.profile);
      }
    },
    error => {
      // An earlier attempt created the account, but its response was lost.
      const isRegistered = context === 'signup' && hasAccount(error);
      const enterPassword = () => NavigationServices.navigate('SignInFillPassword', { phoneNumber: phoneVeryfied! });
      const message = error.message || 'Xảy ra lỗi. Vui lòng thử lại';
      InfoAlert('Lỗi', message, undefined, isRegistered ? enterPassword : undefined);
    },
  );

  const submit = () => {
    Keyboard.dismiss();
    if (isUploading) {
      // The account would get the previous avatar.
      return;
    }
    if (defaultAvatar) {
      send(defaultAvatar);
    } else {
      InfoAlert('Thông tin', 'Vui lòng chọn ảnh đại diện');
    }
  };

  return (
    <SignInPage
      footer={
        <>
          <Button disabled={isUploading} loading={sending} onPress={submit} title="Hoàn tất" />
          <TermsLine before="Bằng việc ấn hoàn tất, bạn đã đồng ý với " after=" của chúng tôi." />
        </>
      }
      form={form}
      hasLogo={false}
      left={keepsPassword && <Back onPress={NavigationServices.goBack} />}
      title="Thông tin tài khoản"
    >
      <View style={styles.avatar}>
        <AccountAvatar onUploading={setIsUploading} />
      </View>
      <InputTitle
        autoCapitalize="none"
        autoCorrect={false}
        inValidMessage={nameCheck.message}
        isValid={nameCheck.isValid}
        maxLength={32}
        onChangeText={setName}
        onFocus={() => scrollToSection('name')}
        onLayout={event => saveOffset('name', event)}
        onSubmitEditing={() => (keepsPassword ? submit() : passwordField.current?.focus())}
        returnKeyType={keepsPassword ? 'done' : 'next'}
        submitBehavior={keepsPassword ? 'blurAndSubmit' : 'submit'}
        title="Tên đăng ký"
        value={name ?? ''}
        verifyLoading={nameCheck.isChecking}
        verifyTick={nameCheck.isValid}
      />
      {keepsPassword ? (
        <Text style={styles.note}>Tên đăng ký sẽ được sử dụng để người mua và bán dễ dàng tìm kiếm đến bạn.</Text>
      ) : (
        <InputTitle
          autoComplete="new-password"
          inValidMessage={INVALID_PASSWORD}
          isValid={isPasswordValid}
          maxLength={12}
          onChangeText={setPassword}
          onFocus={() => scrollToSection('password')}
          onLayout={event => saveOffset('password', event)}
          onSubmitEditing={() => (isSeller ? taxCodeField.current?.focus() : submit())}
          passwordRules="minlength: 6; maxlength: 12;"
          ref={passwordField}
          returnKeyType={isSeller ? 'next' : 'done'}
          secureTextEntry
          style={styles.next}
          submitBehavior={isSeller ? 'submit' : 'blurAndSubmit'}
          title="Mật khẩu"
          value={password ?? ''}
          verifyTick={isPasswordValid}
        />
      )}
      {isSeller && (
        <View onLayout={event => saveOffset('seller', event)} style={styles.seller}>
          <SeparatorLine />
          <Text accessibilityRole="header" style={styles.heading}>
            Thông tin dành cho người bán hàng
          </Text>
          <InputTitle
            maxLength={128}
            onChangeText={setPersonalTaxCode}
            onFocus={() => scrollToSection('seller')}
            onSubmitEditing={() => addressField.current?.focus()}
            ref={taxCodeField}
            returnKeyType="next"
            submitBehavior="submit"
            title="Mã số thuế (nếu có)"
            value={personalTaxCode}
          />
          <InputTitle
            autoComplete="street-address"
            maxLength={256}
            onChangeText={setPermanentAddress}
            onFocus={() => scrollToSection('seller')}
            onSubmitEditing={submit}
            ref={addressField}
            returnKeyType="done"
            title="Địa chỉ thường trú (nếu có)"
            value={permanentAddress}
          />
        </View>
      )}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  avatar: { marginVertical: AppSpaces.S24 },
  next: { marginTop: AppSpaces.S16 },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginTop: AppSpaces.S12, textAlign: 'center' },
  seller: { gap: AppSpaces.S16, marginTop: AppSpaces.S24 },
  heading: { fontSize: FSize.S16, fontWeight: '700' },
});
