/*
 * Renders Apple's own button and turns the credential it yields into the login request that the
 * providers share. `useSocialSignIn` runs the authorization on press and then sends the request to
 * the backend; the button is dimmed meanwhile.
 */
import { Platform, StyleSheet } from 'react-native';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { AppleButton } from '@/platform/socialSignIn/AppleButton';
import { signInWithApple } from '@/platform/socialSignIn/appleSignIn';
import { AppSpaces } from '@/theme/sizes';

import { rethrowAs, SIGN_IN_FAILED } from './signInFailure';
import { useSocialSignIn } from './useSocialSignIn';

export function AppleSignInButton() {
  const { isBusy, start } = useSocialSignIn(authorizeWithApple);
  return (
    <AppleButton
      accessibilityLabel="Đăng nhập bằng Apple"
      onPress={start}
      style={[styles.button, isBusy && styles.busy]}
    />
  );
}

async function authorizeWithApple(): Promise<SocialLoginRequest> {
  // A refusal by the user rejects just like a failure, so both show the same general message.
  const { identityToken, user, email, fullName } = await signInWithApple().catch(rethrowAs(() => SIGN_IN_FAILED));
  // The family name comes first: "Trần" and "Anh" give "Trần Anh". Without any name the request
  // carries undefined, not an empty string.
  const names = [fullName?.familyName, fullName?.middleName, fullName?.givenName];
  return {
    socialToken: identityToken ?? '',
    socialUserId: user,
    deviceType: Platform.OS,
    socialAvatar: '',
    socialFullname: names.filter(Boolean).join(' ').trim() || undefined,
    socialEmail: email ?? '',
    loginSocialType: 'apple',
  };
}

const styles = StyleSheet.create({
  button: { height: AppSpaces.S40, marginHorizontal: AppSpaces.S8, width: AppSpaces.S40 },
  busy: { opacity: 0.4 },
});
