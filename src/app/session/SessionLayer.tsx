import { useEffect, useState } from 'react';

import { deferredComponent } from '@/components/deferred/deferredComponent';
import { renewSession, type SessionPrompt } from '@/flows/session/renewSession';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { getUserProfileService } from '@/services/profile/profileServices';
import { resumeRenewal, setSessionRenewer } from '@/services/sessionRenewal';
import { AppEvents } from '@/utils/AppEvents';

const SessionPage = deferredComponent(() => import('@/screens/signIn/SessionPage/SessionPage'), 'SessionPage');

/** Renews an expired session. If the user has to decide something, he does so above whatever is open. */
export function SessionLayer() {
  const [prompt, setPrompt] = useState<SessionPrompt>();

  useEffect(() => {
    let open: SessionPrompt | undefined;
    const show = (next?: SessionPrompt) => setPrompt((open = next));
    setSessionRenewer(isRefusedAgain => renewSession(isRefusedAgain, show));
    return () => {
      setSessionRenewer();
      open?.postpone();
    };
  }, []);
  useAppEvent(AppEvents.SIGN_IN_AGAIN, () => {
    resumeRenewal();
    // Asks the user only if the session has indeed expired.
    getUserProfileService().catch(() => undefined);
  });

  return prompt ? <SessionPage {...prompt} /> : null;
}
