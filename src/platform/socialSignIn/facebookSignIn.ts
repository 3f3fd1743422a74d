import { Platform } from 'react-native';

import { FACEBOOK_APP_ID } from '@/platform/buildSettings/settings';
import { showProviderPage } from '@/platform/overWindow/providerPage';

import { SignInUnavailable } from './SignInUnavailable';
import type { FacebookProfile, FacebookToken } from './types';

const PROFILE_TIMEOUT_MS = 15_000;

interface GraphUser {
  id?: string;
  first_name?: string;
  middle_name?: string;
  last_name?: string;
  picture?: { data?: { url?: string } };
}

/** Resolves to whether the user consented. */
export async function logInWithFacebook(): Promise<boolean> {
  // Without an app id the library crashes the app.
  if (!FACEBOOK_APP_ID) {
    throw SignInUnavailable.notConfigured('Facebook');
  }
  const { LoginManager } = await import('react-native-fbsdk-next');
  // Only affects Android.
  LoginManager.setLoginBehavior('web_only');
  const { isCancelled } = await showProviderPage(() => LoginManager.logInWithPermissions(['public_profile']));
  return !isCancelled;
}

export async function getFacebookToken(): Promise<FacebookToken | null> {
  const { AccessToken } = await import('react-native-fbsdk-next');
  return AccessToken.getCurrentAccessToken();
}

/** Otherwise the library would keep the user's token and name for whoever uses the phone next. */
export async function logOutOfFacebook(): Promise<void> {
  if (FACEBOOK_APP_ID) {
    const { LoginManager } = await import('react-native-fbsdk-next');
    LoginManager.logOut();
  }
}

/** On iOS the profile loads after the token; until then it is null or the previous user's. */
export async function getFacebookProfile(): Promise<FacebookProfile | null> {
  const { Profile } = await import('react-native-fbsdk-next');
  return Platform.OS === 'android' ? requestProfile() : Profile.getCurrentProfile();
}

/** Android's `Profile` answers a late profile twice, and the second answer closes the app. */
async function requestProfile(): Promise<FacebookProfile> {
  const { GraphRequest, GraphRequestManager } = await import('react-native-fbsdk-next');
  const parameters = { fields: { string: 'id,first_name,middle_name,last_name,picture.width(100).height(100)' } };
  return new Promise((resolve, reject) => {
    const request = new GraphRequest('me', { parameters }, (error, result) =>
      error ? reject(new Error('Facebook has refused the profile')) : resolve(toProfile(result as GraphUser)),
    );
    new GraphRequestManager().addRequest(request).start(PROFILE_TIMEOUT_MS);
  });
}

const toProfile = ({ id, first_name, middle_name, last_name, picture }: GraphUser): FacebookProfile => ({
  userID: id,
  firstName: first_name,
  middleName: middle_name,
  lastName: last_name,
  imageURL: picture?.data?.url,
});
