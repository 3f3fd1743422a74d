import { askForConsent, takeApart } from './consentWindow';
import type { ApplePerson } from './types';

/** Rejects when the user refuses, too. */
export async function signInWithApple(): Promise<ApplePerson> {
  const consent = await askForConsent('apple');
  if (!consent) {
    throw new Error('Refused');
  }
  const { token, id, name, email } = consent;
  const [familyName, middleName, givenName] = takeApart(name);
  return { identityToken: token, user: id, email, fullName: { familyName, middleName, givenName } };
}
