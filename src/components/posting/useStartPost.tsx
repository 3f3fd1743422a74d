/*
 * Decides at each press whether a post starts afresh or the user is first asked about the existing
 * draft.
 */
import { useRef } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch } from 'react-redux';

import { continueDraft } from '@/flows/posting/openPostForm';
import { startNewPost } from '@/flows/posting/startNewPost';
import { ResetStateAction } from '@/state/postProduct/actions';
import { hasPostDraft } from '@/state/postProduct/draft';

import { type DraftChoice, type PostDraftChoiceRef, PostDraftChoiceSheet } from './PostDraftChoiceSheet';

/** `startPost` opens the camera, or first offers to continue the draft; the caller renders `draftSheet`. */
export function useStartPost() {
  const dispatch = useDispatch();
  // Stays null until the caller renders `draftSheet`; without it, `startPost` does nothing while a
  // draft exists.
  const sheet = useRef<PostDraftChoiceRef>(null);

  const choose = (key: DraftChoice) => {
    if (key === 'CACHING') {
      continueDraft();
    } else {
      // The reset is dispatched before `startNewPost` runs, so the old draft's state isn't carried
      // into the new post.
      dispatch(ResetStateAction());
      startNewPost();
    }
    Keyboard.dismiss();
  };

  return {
    startPost: () => (hasPostDraft() ? sheet.current?.open() : startNewPost()),
    draftSheet: <PostDraftChoiceSheet ref={sheet} onSelection={choose} />,
  };
}
