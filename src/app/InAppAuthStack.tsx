import { useMemo } from 'react';

import { useParams } from '@/hooks/navigation/useParams';
import { AuthStackProvider } from '@/screens/signIn/AuthStackContext';

import { afterSignIn, type SignInScreen } from './signInScreens';
import { SignInStack } from './SignInStack';

const screens: SignInScreen[] = ['SignIn', ...afterSignIn];

/** Lets a guest sign in or register without leaving the app. */
export function InAppAuthStack() {
  const { flow, callbackResult } = useParams<'InAppAuthStack'>();
  const context = useMemo(() => ({ flow, callbackResult }), [flow, callbackResult]);
  return (
    <AuthStackProvider value={context}>
      <SignInStack screens={screens} />
    </AuthStackProvider>
  );
}
