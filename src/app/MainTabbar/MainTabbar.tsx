import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';

import { LaunchProgressContext } from '@/hooks/LaunchProgressContext';
import { useMount } from '@/hooks/useMount';
import { replayVerifications } from '@/services/profile/replayVerifications';
import { resumeKeptAction } from '@/services/signIn/interruptedAction';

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
  useMount(resumeKeptAction);
  useSessionSocket();

  const progress = useMemo(() => ({ headProgress, updateProgress }), [headProgress, updateProgress]);
  return (
    <LaunchProgressContext value={progress}>
      <Tabs />
    </LaunchProgressContext>
  );
}
