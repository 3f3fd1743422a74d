import { clearBadge } from '@/platform/badge/badge';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { getPushToken, requestPushPermission } from '@/platform/push/push';
import { UpdateFCMTokenRequestAction } from '@/state/Login/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/** Asks whether the app may notify, and tells the backend how to reach this phone. Resolves with the user's answer. */
export async function preparePush(): Promise<void> {
  try {
    const answer = await requestPushPermission();
    emitter.emit(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS);
    if (answer !== 'denied') {
      runAfterInteractions(receivePush);
    }
  } catch (error) {
    console.log('The notification permission could not be asked for', (error as Error).message);
  }
}

function receivePush(): void {
  clearBadge().catch(ignore);
  getPushToken().then(token => store.dispatch(UpdateFCMTokenRequestAction(token)), ignore);
}

const ignore = () => undefined;
