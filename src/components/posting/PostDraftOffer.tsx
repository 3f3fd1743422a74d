import { useRef } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { DraftChoice } from '@/models/PostDraft';
import { AppEvents } from '@/utils/AppEvents';

import { type PostDraftChoiceRef, PostDraftChoiceSheet } from './PostDraftChoiceSheet';

/** Shows the question of `offerDraft` above whatever is open. Mount it once in the app. */
export function PostDraftOffer() {
  const sheet = useRef<PostDraftChoiceRef>(null);
  const onChoice = useRef<(choice: DraftChoice) => void>(undefined);

  useAppEvent(AppEvents.OFFER_POST_DRAFT, callback => {
    onChoice.current = callback;
    sheet.current?.open();
  });

  return <PostDraftChoiceSheet ref={sheet} onSelection={choice => onChoice.current?.(choice)} />;
}
