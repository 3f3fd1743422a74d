import { Platform } from 'react-native';

import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { getFacebookProfile, getFacebookToken, logInWithFacebook } from '@/platform/socialSignIn/facebookSignIn';
import type { FacebookProfile, FacebookToken } from '@/platform/socialSignIn/types';

import { asJson, SIGN_IN_FAILED, tell } from './signInFailure';
import { SocialButton } from './SocialButton';

export const FacebookSignInButton = () => (
  <SocialButton icon="facebookid_button" label="Đăng nhập bằng Facebook" ask={askFacebook} />
);

const NO_PROFILE = 'Xảy ra lỗi lấy dữ liệu Facebook. Vui lòng thử lại';
const ASK_AGAIN = 250;
const TRIES = 24;

async function askFacebook(): Promise<SocialLoginRequest | undefined> {
  const hasAgreed = await logInWithFacebook().catch(tell(error => `${SIGN_IN_FAILED}:${asJson(error)}`));
  const token = hasAgreed && (await getFacebookToken().catch(tell(() => SIGN_IN_FAILED)));
  if (!token) {
    return undefined;
  }
  const profile = await waitForProfile(token).catch(tell(() => NO_PROFILE));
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

/** The profile comes after the token; that of another person is left from an earlier sign-in. */
async function waitForProfile({ userID }: FacebookToken): Promise<FacebookProfile> {
  for (let tries = 0; tries < TRIES; tries++) {
    const profile = await getFacebookProfile();
    if (profile && (!profile.userID || profile.userID === userID)) {
      return profile;
    }
    await new Promise(resolve => setTimeout(resolve, ASK_AGAIN));
  }
  throw new Error(NO_PROFILE);
}
