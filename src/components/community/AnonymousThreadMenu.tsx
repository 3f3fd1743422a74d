/*
 * Connects a thread's mute state and its other data to ThreadActionSheet, and hands the caller's
 * ref through so that the card can open it.
 */
import type { Ref } from 'react';

import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useThreadMute } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { showToastEx } from '@/utils/showToastEx';

import { ThreadActionSheet } from './ThreadActionSheet';

/** The menu of an anonymous thread's card. */
export function AnonymousThreadMenu({ ref, thread }: { ref: Ref<ActionSheetRef>; thread: ForumThread }) {
  const { isMute, toggleMute } = useThreadMute(thread);
  // Passing onBlocked does two things: it makes the block row available and shows the toast after
  // a successful block.
  return (
    <ThreadActionSheet
      ref={ref}
      isZRK
      dynamicLink={thread.dynamicLink}
      isMute={isMute}
      isOwner={thread.isOwner}
      threadId={thread.id}
      onBlocked={() => showToastEx('Chặn thành công')}
      onMutePress={toggleMute}
    />
  );
}
