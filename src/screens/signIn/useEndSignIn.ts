import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';

import type { SignedInAction } from '@/flows/session/beginSession';
import { storeSignIn } from '@/flows/session/storeSignIn';
import { useIsMounted } from '@/hooks/lifecycle/useIsMounted';
import { closeScreens } from '@/hooks/navigation/closeScreens';
import type { ProfileStatus } from '@/models/ProfileStatus';
import type { RouteName } from '@/models/routes';
import type { UserProfile } from '@/models/UserProfile';
import { resumeAction } from '@/state/AuthPersistent/interruptedAction';
import { showToastEx } from '@/utils/showToastEx';

import { AuthStackContext } from './AuthStackContext';

const signInStacks: RouteName[] = ['InAppAuthStack', 'PhoneConvertingFlow', 'SocialConvertingFlow'];

/**
 * Stores the new session and profile, closes the sign-in stack, and resumes the interrupted action after
 * `closeAnimationMs`, unless the user has left the screen. When signed out there is no stack to close: the main stack
 * replaces the auth stack.
 */
export function useEndSignIn(closeAnimationMs: 350 | 450) {
  const navigation = use(NavigationContext);
  const { callbackResult } = use(AuthStackContext);
  const isMounted = useIsMounted();

  return (signedIn: SignedInAction, status?: ProfileStatus, profile?: UserProfile, hasAgreed?: boolean) => {
    const hasLeft = !isMounted();
    storeSignIn(signedIn, status, profile, {
      hasAgreed,
      onStored() {
        // A screen that a push message has opened over the sign-in stays, and may have led to a second sign-in.
        navigation?.getParent()?.dispatch(closeScreens(signInStacks));
        if (hasLeft) {
          showToastEx('Đăng nhập thành công');
        } else if (callbackResult) {
          setTimeout(() => resumeAction(() => callbackResult()), closeAnimationMs);
        }
      },
    });
  };
}
