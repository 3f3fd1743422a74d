import { hasPostDraft } from '@/state/postProduct/draft';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { continueDraft } from './openPostForm';
import { returnToSendingForm } from './returnToSendingForm';

/**
 * Calls `postNew`, unless the seller would rather continue a saved draft, or an item is still being sent. Then that form
 * opens and `onContinued` runs.
 */
export function offerDraft(postNew: () => void, onContinued?: () => void): void {
  if (returnToSendingForm()) {
    return onContinued?.();
  }
  if (!hasPostDraft()) {
    return postNew();
  }
  emitter.emit(AppEvents.OFFER_POST_DRAFT, choice => {
    if (choice === 'NEW') {
      return postNew();
    }
    continueDraft();
    onContinued?.();
  });
}
