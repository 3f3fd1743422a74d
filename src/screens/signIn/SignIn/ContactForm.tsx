/*
 * Renders the first step of signing in or up: one contact field, the terms, a submit button and
 * the social buttons. Submitting normalizes the text and passes it to useContactRequest, which
 * picks the next screen from the answer. The form itself never navigates; the caller supplies the
 * header buttons, the titles and the optional way to skip.
 */
import { type ReactNode, use, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { Button, InputTitle, Text } from '@/components/DesignKit';
import { useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

import { AuthStackContext } from '../AuthStackContext';
import { toIdentifier } from '../containsOnlyNumbers';
import { SignInPage } from '../parts/SignInPage';
import { TermsLine } from '../parts/TermsLine';
import { SocialSignInButtons } from '../SocialSignInButtons/SocialSignInButtons';

import { useContactRequest } from './useContactRequest';

/**
 * The plain and the seller's entry differ only in these props; the request behind them is the
 * same.
 */
interface ContactFormProps {
  left?: ReactNode;
  right?: ReactNode;
  title: string;
  submitTitle: string;
  socialTitle: string;
  /** When set, shows a button to continue without an account. */
  onSkip?: () => void;
}

/** Phone number or email form, with the social sign-in buttons. */
export function ContactForm({ left, right, title, submitTitle, socialTitle, onSkip }: ContactFormProps) {
  const { setSocialIdLinked } = use(AuthStackContext);
  // Holds the text exactly as typed. It is normalized only on submit, so after an error the user
  // finds his own input again.
  const [text, setText] = useState('');
  // One flag drives both buttons, so the skip button also shows that a request is running.
  const { send, sending } = useContactRequest();
  // These two work as a pair: form goes to SignInPage, and scrollToEnd runs when the field gets
  // the focus.
  const { form, scrollToEnd } = useScrollToEnd();

  const submit = () => {
    Keyboard.dismiss();
    // Called without an id before the request goes out, so a social id isn't handed on from here.
    // The context may lack the setter, hence the optional call.
    setSocialIdLinked?.();
    void send(toIdentifier(text));
  };
  // Closes the keyboard first, since onSkip may open a dialog, as the seller's form does.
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
          // Disabled while sending, because the response would navigate elsewhere.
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
          onFocus={scrollToEnd}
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
  // On a narrow screen the social buttons would be cut.
  form: { gap: isNarrow ? AppSpaces.S12 : AppSpaces.S16, marginTop: isNarrow ? AppSpaces.S8 : AppSpaces.S24 },
  termsLink: { textDecorationLine: 'underline' },
  socialTitle: { color: AppColors.tertiary_grey, marginTop: AppSpaces.S8, textAlign: 'center' },
});
