import { hasPostDraft } from '@/state/postProduct/draft';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { continueDraft } from './openPostForm';

/** Calls `postNew`, unless the seller would rather continue a saved draft; then its form opens and `onContinued` runs. */
export function offerDraft(postNew: () => void, onContinued?: () => void): void {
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
