import { type ReactNode, use, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button, InputTitle, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { convertVNPhoneNumber } from '@/utils/functional/phoneNumbers';

import { AuthStackContext } from '../AuthStackContext';
import { containsOnlyNumbers } from '../containsOnlyNumbers';
import { SignInPage, useFormEnd } from '../parts/SignInPage';
import { TermsLine } from '../parts/TermsLine';
import { SocialSignInButtons } from '../SocialSignInButtons/SocialSignInButtons';

import { useContactRequest } from './useContactRequest';

interface ContactFormProps {
  left?: ReactNode;
  right?: ReactNode;
  title: string;
  submitTitle: string;
  socialTitle: string;
  /** Offers to go on without an account. */
  onSkip?: () => void;
}

/** Takes a phone number or an e-mail address, or leads to an account at a social service. */
export function ContactForm({ left, right, title, submitTitle, socialTitle, onSkip }: ContactFormProps) {
  const { setSocialIdLinked } = use(AuthStackContext);
  const [text, setText] = useState('');
  const { send, sending } = useContactRequest();
  const { form, showEnd } = useFormEnd();

  const submit = () => {
    Keyboard.dismiss();
    setSocialIdLinked?.();
    // Numbers are written in groups, and copied like that.
    const number = text.replace(/\s/g, '');
    void send(containsOnlyNumbers(number) ? convertVNPhoneNumber(number) : text);
  };
  const skip = () => {
    Keyboard.dismiss();
    onSkip?.();
  };

  return (
    <SignInPage
      left={left}
      right={right}
      title={title}
      form={form}
      footer={
        onSkip && (
          // The answer to a request under way would lead elsewhere.
          <Button
            type="clear"
            title="Đăng bán không cần tài khoản"
            loading={sending}
            disabled={sending}
            onPress={skip}
          />
        )
      }
    >
      <View style={styles.form}>
        <InputTitle
          title="Email"
          value={text}
          onChangeText={setText}
          onFocus={showEnd}
          onSubmitEditing={submit}
          maxLength={256}
          keyboardType="email-address"
          autoComplete="username"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="go"
        />
        <TermsLine
          before="Bằng việc đăng nhập, bạn đã đồng ý với "
          after=" của chúng tôi"
          linkStyle={styles.termsLink}
        />
        <Button title={submitTitle} loading={sending} onPress={submit} />
        <Text style={styles.socialTitle}>{socialTitle}</Text>
        <SocialSignInButtons />
      </View>
    </SignInPage>
  );
}

const styles = StyleSheet.create({
  form: { gap: AppSpaces.S16, marginTop: AppSpaces.S24 },
  termsLink: { textDecorationLine: 'underline' },
  socialTitle: { color: AppColors.tertiary_grey, marginTop: AppSpaces.S8, textAlign: 'center' },
});
