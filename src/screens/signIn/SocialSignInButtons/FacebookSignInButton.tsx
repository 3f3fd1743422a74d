/*
 * Signs in with Facebook in three steps: the user agrees, the access token is read, and the
 * profile is polled until it belongs to that token. The result is the login request that
 * `SocialButton` passes on to the backend.
 */
import { Platform } from 'react-native';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { getFacebookProfile, getFacebookToken, logInWithFacebook } from '@/platform/socialSignIn/facebookSignIn';
import type { FacebookProfile, FacebookToken } from '@/platform/socialSignIn/types';

import { asJson, rethrowAs, SIGN_IN_FAILED } from './signInFailure';
import { SocialButton } from './SocialButton';

export const FacebookSignInButton = () => (
  <SocialButton icon="facebookid_button" label="Đăng nhập bằng Facebook" authorize={authorizeWithFacebook} />
);

const NO_PROFILE = 'Xảy ra lỗi lấy dữ liệu Facebook. Vui lòng thử lại';
const POLL_INTERVAL_MS = 250;
/**
 * 24 tries with 250 ms between them wait about six seconds, plus the time the calls take.
 */
const MAX_ATTEMPTS = 24;

async function authorizeWithFacebook(): Promise<SocialLoginRequest | undefined> {
  const hasAgreed = await logInWithFacebook().catch(rethrowAs(error => `${SIGN_IN_FAILED}:${asJson(error)}`));
  // A refusal skips the token request. It ends like a missing token: undefined, and so no error
  // message.
  const token = hasAgreed && (await getFacebookToken().catch(rethrowAs(() => SIGN_IN_FAILED)));
  if (!token) {
    return undefined;
  }
  const profile = await waitForProfile(token).catch(rethrowAs(() => NO_PROFILE));
  // `waitForProfile` lets a profile without an ID through, so that it is reported here at once
  // with its own message.
  if (!profile.userID) {
    throw new Error('Xảy ra lỗi dữ liệu Facebook. Vui lòng thử lại');
  }
  return {
    socialToken: token.accessToken,
    socialUserId: profile.userID,
    deviceType: Platform.OS,
    socialAvatar: profile.imageURL ?? '',
    socialFullname: [profile.firstName, profile.middleName, profile.lastName].filter(Boolean).join(' '),
    socialEmail: profile.email ?? '',
    loginSocialType: 'fb',
  };
}

/** The profile loads after the token; until then the SDK may return the one from an earlier sign-in. */
async function waitForProfile({ userID }: FacebookToken): Promise<FacebookProfile> {
  for (let tries = 0; tries < MAX_ATTEMPTS; tries++) {
    const profile = await getFacebookProfile();
    // A profile with another user's ID counts as not loaded yet. One with no ID ends the wait,
    // since there is nothing to compare.
    if (profile && (!profile.userID || profile.userID === userID)) {
      return profile;
    }
    await new Promise(resolve => setTimeout(resolve, POLL_INTERVAL_MS));
  }
  throw new Error(NO_PROFILE);
}
