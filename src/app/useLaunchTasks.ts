import { Platform } from 'react-native';

import { useMount } from '@/hooks/lifecycle/useMount';
import { initializeFacebook, requestTrackingPermission } from '@/platform/tracking/tracking';
import { putAppInfoService } from '@/services/signIn/deviceReport';

const TRACKING_PROMPT_DELAY_MS = 2000;

const ignore = () => undefined;

/** Fire-and-forget tasks that run once per launch, after the first screen has settled. */
export function useLaunchTasks(): void {
  useMount(() => {
    putAppInfoService().catch(ignore);
    if (Platform.OS === 'ios') {
      initializeFacebook().catch(ignore);
      setTimeout(() => requestTrackingPermission().catch(ignore), TRACKING_PROMPT_DELAY_MS);
    }
  });
}
