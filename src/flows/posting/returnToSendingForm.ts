import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

/**
 * Brings back the form that is sending an item, and tells whether there is one. Every new post asks first, because its
 * form would take the other one's place, and that item would never be sent.
 */
export function returnToSendingForm(): boolean {
  let hasReturned = false;
  emitter.emit(AppEvents.RETURN_TO_SENDING_FORM, () => (hasReturned = true));
  return hasReturned;
}
