import { useRoute } from '@react-navigation/native';
import { useMemo } from 'react';

import { AuthStackProvider, type AuthStackValue } from '@/screens/signIn/AuthStackContext';

import { afterSignIn, type SignInScreen } from './signInScreens';
import { SignInStack } from './SignInStack';

const screens: SignInScreen[] = ['SignIn', ...afterSignIn];

/** Lets a guest sign in or register without leaving the app. */
export function InAppAuthStack() {
  const { flow, callbackResult } = (useRoute().params ?? {}) as AuthStackValue;
  const context = useMemo(() => ({ flow, callbackResult }), [flow, callbackResult]);
  return (
    <AuthStackProvider value={context}>
      <SignInStack screens={screens} />
    </AuthStackProvider>
  );
}
