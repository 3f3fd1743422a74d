import { CommonActions, NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import type { SignedInAction } from '@/flows/session/beginSession';
import { storeSignIn } from '@/flows/session/storeSignIn';
import type { ProfileStatus } from '@/models/ProfileStatus';
import type { UserProfile } from '@/models/UserProfile';
import { resumeAction } from '@/state/AuthPersistent/interruptedAction';

import { AuthStackContext } from './AuthStackContext';

/**
 * Stores the new session and profile, closes the sign-in stack, and resumes the interrupted action after
 * `closeAnimationMs`. When signed out there is no stack to close: the main stack replaces the auth stack.
 */
export function useEndSignIn(closeAnimationMs: 350 | 450) {
  const navigation = use(NavigationContext);
  const { callbackResult } = use(AuthStackContext);

  return (signedIn: SignedInAction, status?: ProfileStatus, profile?: UserProfile) =>
    storeSignIn(signedIn, status, profile, () => {
      // Targets the sign-in stack's parent, so that a screen opened over it in the meantime stays.
      navigation?.getParent()?.dispatch(({ key }) => ({ ...CommonActions.goBack(), target: key }));
      if (callbackResult) {
        setTimeout(() => resumeAction(() => callbackResult()), closeAnimationMs);
      }
    });
}
