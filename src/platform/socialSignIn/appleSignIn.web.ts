import { askForConsent, splitName } from './consentWindow';
import type { AppleCredential } from './types';

/** Also rejects when the user cancels. */
export async function signInWithApple(): Promise<AppleCredential> {
  const consent = await askForConsent('apple');
  if (!consent) {
    throw new Error('Refused');
  }
  const { token, id, name, email } = consent;
  const [familyName, middleName, givenName] = splitName(name);
  return { identityToken: token, user: id, email, fullName: { familyName, middleName, givenName } };
}
