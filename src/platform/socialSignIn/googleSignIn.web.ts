import { askForConsent } from './consentWindow';
import type { GoogleCredential } from './types';

/** Resolves to null when the user cancels. */
export async function signInWithGoogle(): Promise<GoogleCredential | null> {
  const consent = await askForConsent('google');
  if (!consent) {
    return null;
  }
  const { token, id, name, email, picture } = consent;
  return { idToken: token, user: { id, name, email, photo: picture } };
}
