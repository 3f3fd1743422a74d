import { askForConsent, type Consent, splitName } from './consentWindow';
import type { FacebookProfile, FacebookToken } from './types';

let consent: Consent | undefined;

/** Resolves to whether the user consented. */
export async function logInWithFacebook(): Promise<boolean> {
  consent = await askForConsent('facebook');
  return !!consent;
}

export async function logOutOfFacebook(): Promise<void> {
  consent = undefined;
}

export const getFacebookToken = async (): Promise<FacebookToken | null> =>
  consent ? { accessToken: consent.token, userID: consent.id } : null;

export async function getFacebookProfile(): Promise<FacebookProfile | null> {
  if (!consent) {
    return null;
  }
  const { id, name, email, picture } = consent;
  const [firstName, middleName, lastName] = splitName(name);
  return { userID: id, firstName, middleName, lastName, email, imageURL: picture };
}
