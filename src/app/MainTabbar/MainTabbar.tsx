import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';

import { replayVerifications } from '@/flows/profile/replayVerifications';
import { useMount } from '@/hooks/lifecycle/useMount';
import { LaunchProgressContext } from '@/hooks/navigation/LaunchProgressContext';
import { resumePendingAction } from '@/state/AuthPersistent/interruptedAction';

import { Tabs } from './Tabs';
import { useForegroundPushes } from './useForegroundPushes';
import { useLaunchChain } from './useLaunchChain';
import { usePromotionPopup } from './usePromotionPopup';
import { useReturns } from './useReturns';
import { useSessionSocket } from './useSessionSocket';
import { useStartRequests } from './useStartRequests';

/** The home of a signed-in user, with the duties that last as long as it is there. */
export function MainTabbar() {
  const isFocused = useIsFocused();
  useStartRequests();
  const [headProgress, updateProgress] = useLaunchChain(isFocused);
  usePromotionPopup(isFocused && headProgress === 'COMPLETED');
  useForegroundPushes();
  useReturns();
  useMount(replayVerifications);
  useInterruptedAction();
  useSessionSocket();

  const progress = useMemo(() => ({ headProgress, updateProgress }), [headProgress, updateProgress]);
  return (
    <LaunchProgressContext value={progress}>
      <Tabs />
    </LaunchProgressContext>
  );
}

/** On Android the choice of a district ends with a new start of the tabs, which closes every screen. */
const SETTLED = 600;

/** Lets what a sign-in interrupted go on, when more than a password stood between. */
function useInterruptedAction() {
  useEffect(() => {
    const timer = setTimeout(resumePendingAction, SETTLED);
    return () => clearTimeout(timer);
  }, []);
}
