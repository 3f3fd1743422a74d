import { useMemo, useState } from 'react';

import { AuthStackProvider } from '@/screens/signIn/AuthStackContext';

import { afterSignIn, type SignInScreen } from './signInScreens';
import { SignInStack } from './SignInStack';

const screens: SignInScreen[] = ['Intro', 'OnboardPermissions', 'SignIn', 'SignUp', ...afterSignIn];

/** What there is without a session: the way to a guest's, or to one's own. */
export function AuthStack() {
  const [socialIdLinked, setSocialIdLinked] = useState<string>();
  const context = useMemo(() => ({ flow: 'SIGNIN', socialIdLinked, setSocialIdLinked }) as const, [socialIdLinked]);
  return (
    <AuthStackProvider value={context}>
      <SignInStack screens={screens} />
    </AuthStackProvider>
  );
}
