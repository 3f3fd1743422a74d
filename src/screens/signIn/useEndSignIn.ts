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
 * Stores a new session and whose it is, closes the sign-in screens and lets what the sign-in interrupted go on,
 * `closing` ms later. Before there is a session nothing has to be closed: the app takes the place of the screens.
 */
export function useEndSignIn(closing: 350 | 450) {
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
    // Not what may have opened over them meanwhile.
    navigation?.getParent()?.dispatch(({ key }) => ({ ...CommonActions.goBack(), target: key }));
    if (callbackResult) {
      setTimeout(() => resumeAction(() => callbackResult()), closing);
    }
  };
}
