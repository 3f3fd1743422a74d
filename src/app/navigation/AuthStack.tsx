import { useMemo, useState } from 'react';

import { AuthStackProvider } from '@/screens/signIn/AuthStackContext';

import { AppStack } from './AppStack';

/** The signed-out screens, which end in a guest session or an account. */
export function AuthStack() {
  const [socialIdLinked, setSocialIdLinked] = useState<string>();
  const context = useMemo(() => ({ flow: 'SIGNIN', socialIdLinked, setSocialIdLinked }) as const, [socialIdLinked]);
  return (
    <AuthStackProvider value={context}>
      <AppStack navigator="auth" />
    </AuthStackProvider>
  );
}
