import { CommonActions, NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { useDispatch } from 'react-redux';

import type { ProfileStatus } from '@/models/ProfileStatus';
import type { UserProfile } from '@/models/UserProfile';
import { resumeAction } from '@/state/AuthPersistent/interruptedAction';
import type { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileStatusSuccessAction, ProfileSuccessAction } from '@/state/MyProfile/actions';
import type { SignUpSuccessAction } from '@/state/SignUp/actions';

import { AuthStackContext } from './AuthStackContext';

type SignedInAction = ReturnType<typeof LoginSuccessAction> | ReturnType<typeof SignUpSuccessAction>;

/**
 * Stores the new session and profile, closes the sign-in stack, and resumes the interrupted action after
 * `closeAnimationMs`. When signed out there is no stack to close: the main stack replaces the auth stack.
 */
export function useEndSignIn(closeAnimationMs: 350 | 450) {
  const dispatch = useDispatch();
  const navigation = use(NavigationContext);
  const { callbackResult } = use(AuthStackContext);

  return (signedIn: SignedInAction, status?: ProfileStatus, profile?: UserProfile) => {
    dispatch(signedIn);
    if (status) {
      dispatch(ProfileStatusSuccessAction(status));
    }
    if (profile) {
      dispatch(ProfileSuccessAction(profile));
    }
    // Targets the sign-in stack's parent, so that a screen opened over it in the meantime stays.
    navigation?.getParent()?.dispatch(({ key }) => ({ ...CommonActions.goBack(), target: key }));
    if (callbackResult) {
      setTimeout(() => resumeAction(() => callbackResult()), closeAnimationMs);
    }
  };
}
