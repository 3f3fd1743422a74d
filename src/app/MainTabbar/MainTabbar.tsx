import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';

import { replayVerifications } from '@/flows/profile/replayVerifications';
import { useMount } from '@/hooks/lifecycle/useMount';
import { LaunchProgressContext } from '@/hooks/navigation/LaunchProgressContext';
import { resumePendingAction } from '@/state/AuthPersistent/interruptedAction';

import { Tabs } from './Tabs';
import { useAppResume } from './useAppResume';
import { useForegroundPushes } from './useForegroundPushes';
import { useLaunchChain } from './useLaunchChain';
import { usePromotionPopup } from './usePromotionPopup';
import { useSessionSocket } from './useSessionSocket';
import { useStartupRequests } from './useStartupRequests';

/** The signed-in user's tabs, plus the effects that run while they are mounted. */
export function MainTabbar() {
  const isFocused = useIsFocused();
  useStartupRequests();
  const [headProgress, updateProgress] = useLaunchChain(isFocused);
  usePromotionPopup(isFocused && headProgress === 'COMPLETED');
  useForegroundPushes();
  useAppResume();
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

/** On Android, choosing a district resets the tabs shortly afterwards, which would close any screen opened earlier. */
const RESUME_DELAY_MS = 600;

/** Resumes the action that a sign-in interrupted, if the tabs were remounted in between. */
function useInterruptedAction() {
  useEffect(() => {
    const timer = setTimeout(resumePendingAction, RESUME_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
}
