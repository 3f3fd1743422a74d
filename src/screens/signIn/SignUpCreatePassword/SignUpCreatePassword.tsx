/*
 * Completes an account by gathering avatar, name and, depending on the context, a password and
 * seller details. The avatar lives in the sign-up state, where AccountAvatar updates it, while the
 * other values are local to the form. Submitting first makes sure that no upload is running and
 * that an avatar exists, then hands the values to the account request, whose callback decides
 * whether the form is complete. Name checking, sending and scrolling are left to hooks, and this
 * component connects them to the fields.
 */
import { use, useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Back, Button, InputTitle, Text } from '@/components/DesignKit';
import { useParams } from '@/hooks/navigation/useParams';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { InfoAlert } from '@/utils/functional/alerts';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackContext } from '../AuthStackContext';
import { SignInPage } from '../parts/SignInPage';
import { TermsLine } from '../parts/TermsLine';

import { AccountAvatar } from './AccountAvatar';
import { SellerFields } from './SellerFields';
import { useAccountRequest } from './useAccountRequest';
import { useNameCheck } from './useNameCheck';
import { useScrollToSection } from './useScrollToSection';

/**
 * The limits 6 and 12 appear here, in the validity check, in maxLength and in passwordRules, and
 * have to be changed together.
 */
const INVALID_PASSWORD = 'Mật khẩu không hợp lệ. Từ 6-12 ký tự';

/** Last step of a sign-up or conversion: avatar, name and password. */
export function SignUpCreatePassword() {
  const { convertToken } = useParams<'SignUpCreatePassword'>();
  const { context, defaultAvatar, defaultUserName } = useSelector((state: RootState) => state.SignUp);
  // A converted phone account gets no password field, so completeness, the keyboard's action keys
  // and the back button all depend on this.
  const keepsPassword = context === 'phone_convert';
  // A phone conversion needs only a name and an avatar.
  const isSeller = use(AuthStackContext).flow === 'WILL_BE_SELLER' && !keepsPassword;

  // An empty default becomes undefined, meaning "not touched yet", so the field doesn't complain
  // on opening. Clearing it later gives '', which is reported as wrong.
  const [name, setName] = useState(defaultUserName || undefined);
  const [password, setPassword] = useState<string>();
  const [personalTaxCode, setPersonalTaxCode] = useState('');
  const [permanentAddress, setPermanentAddress] = useState('');
  const [isUploading, setIsUploading] = useState(false);
  const nameCheck = useNameCheck(name, convertToken);
  // Has three states: undefined before typing, so no error shows; false for '12345' with 5
  // characters or for a cleared field; true for 'morvani123' with 10.
  const isPasswordValid = password === undefined ? undefined : password.length >= 6 && password.length <= 12;

  const passwordField = useRef<TextInput>(null);
  const taxCodeField = useRef<TextInput>(null);
  // Sections save their offset on layout and scroll to it on focus, so a section has to use the
  // same key for both.
  const { form, saveOffset, scrollToSection } = useScrollToSection<'name' | 'password' | 'seller'>();

  const { send, sending } = useAccountRequest(async () => {
    // If the debounced name check hasn't passed yet, it runs now.
    const { isValid, message } = nameCheck.isValid ? nameCheck : await nameCheck.check(name);
    // An empty password makes the form incomplete without adding a mistake; '12345' does both.
    // With a taken name, the message of the name check is the mistake, even if the password is
    // fine.
    return {
      isComplete: !!isValid && (keepsPassword || !!isPasswordValid),
      // A field that is filled in, but wrongly, says so itself, maybe outside the visible part of the form.
      mistakes: [message ?? '', password && !isPasswordValid ? INVALID_PASSWORD : ''].filter(Boolean),
    };
  });

  const submit = () => {
    Keyboard.dismiss();
    // The disabled button isn't enough, because the keyboard's action key calls submit as well.
    if (isUploading) {
      // The account would get the previous avatar.
      return;
    }
    if (defaultAvatar) {
      // Passes on the fields that aren't shown too: the password is then undefined and the seller
      // texts are empty. Phone conversions end up sending just the avatar and name.
      send({ avatar: defaultAvatar, fullname: name ?? '', password, personalTaxCode, permanentAddress });
    } else {
      InfoAlert('Thông tin', 'Vui lòng chọn ảnh đại diện');
    }
  };

  // The action key walks through the visible fields: name, password, tax code, address, then
  // submit. Without seller fields the password submits, and in a phone conversion the name does.
  // Where another field follows, submitBehavior "submit" avoids blurring, so the keyboard stays
  // open during the move.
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
        <SellerFields
          address={permanentAddress}
          onAddressChange={setPermanentAddress}
          onFocus={() => scrollToSection('seller')}
          onLayout={event => saveOffset('seller', event)}
          onSubmit={submit}
          onTaxCodeChange={setPersonalTaxCode}
          taxCode={personalTaxCode}
          taxCodeRef={taxCodeField}
        />
      )}
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  avatar: { marginVertical: AppSpaces.S24 },
  next: { marginTop: AppSpaces.S16 },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginTop: AppSpaces.S12, textAlign: 'center' },
});
