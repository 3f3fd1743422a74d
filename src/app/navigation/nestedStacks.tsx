import { useMemo } from 'react';

import { useParams } from '@/hooks/navigation/useParams';
import { AuthStackProvider } from '@/screens/signIn/AuthStackContext';

import { AppStack } from './AppStack';

/** Lets a guest sign in or register without leaving the app. */
export function InAppAuthStack() {
  const { flow, callbackResult } = useParams<'InAppAuthStack'>();
  const context = useMemo(() => ({ flow, callbackResult }), [flow, callbackResult]);
  return (
    <AuthStackProvider value={context}>
      <AppStack navigator="inAppAuth" />
    </AuthStackProvider>
  );
}

/** The only screens available until the user has a district. */
export const OnboardLocaleStack = () => <AppStack navigator="onboardLocale" />;

/** Adds a name and an avatar to a legacy phone account. */
export const PhoneConvertingFlow = () => <AppStack navigator="phoneConverting" />;

/** Turns a legacy social account into one with a phone number and a password. */
export const SocialConvertingFlow = () => (
  <AppStack navigator="socialConverting" initialParams={{ convertFlow: true }} />
);

/** A new thread, and the choice of its group. */
export const CreateAThreadStack = () => <AppStack navigator="createThread" />;
