import { askForConsent } from './consentWindow';
import type { GooglePerson } from './types';

/** Nobody when the user refuses. */
export async function signInWithGoogle(): Promise<GooglePerson | null> {
  const consent = await askForConsent('google');
  if (!consent) {
    return null;
  }
  const { token, id, name, email, picture } = consent;
  return { idToken: token, user: { id, name, email, photo: picture } };
}
