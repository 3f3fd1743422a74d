import { clearBadge } from '@/platform/badge/badge';
import { runAfterInteractions } from '@/platform/interactions/interactions';
import { getPushToken, requestPushPermission } from '@/platform/push/push';
import { UpdateFCMTokenRequestAction } from '@/state/Login/actions';
import { store } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/** Requests the notification permission, then registers the push token. Resolves once the user has answered. */
export async function preparePush(): Promise<void> {
  try {
    const permission = await requestPushPermission();
    emitter.emit(AppEvents.UPDATE_NOTIFICATION_PERMISSION_STATUS);
    if (permission !== 'denied') {
      runAfterInteractions(registerPushToken);
    }
  } catch (error) {
    console.log('The notification permission could not be asked for', (error as Error).message);
  }
}

function registerPushToken(): void {
  clearBadge().catch(ignore);
  getPushToken().then(token => store.dispatch(UpdateFCMTokenRequestAction(token)), ignore);
}

const ignore = () => undefined;
