import { Platform } from 'react-native';

import { useMount } from '@/hooks/lifecycle/useMount';
import { initializeFacebook, requestTrackingPermission } from '@/platform/tracking/tracking';
import { putAppInfoService } from '@/services/signIn/deviceReport';

const BEFORE_QUESTION = 2000;

const ignore = () => undefined;

/** What each launch does once, as soon as the first screen has come to rest. Nothing depends on how it ends. */
export function useLaunchTasks(): void {
  useMount(() => {
    putAppInfoService().catch(ignore);
    if (Platform.OS === 'ios') {
      initializeFacebook().catch(ignore);
      setTimeout(() => requestTrackingPermission().catch(ignore), BEFORE_QUESTION);
    }
  });
}
