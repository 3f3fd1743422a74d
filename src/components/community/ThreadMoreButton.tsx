/*
 * Pairs a menu button with the ThreadActionSheet that it opens, and feeds the sheet from the
 * thread and its mute state.
 */
import { useRef } from 'react';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useThreadBlock, useThreadMute } from '@/hooks/community/useThreadMarks';
import type { ForumThread } from '@/models/ForumThread';
import { showToastEx } from '@/utils/showToastEx';

import { ThreadActionSheet } from './ThreadActionSheet';

/** An anonymous thread's menu. */
export function ThreadMoreButton({ thread }: { thread: ForumThread }) {
  // Filled by the sheet with its open and close functions once it has mounted.
  const sheet = useRef<ActionSheetRef>(null);
  // The state and its toggle come from one hook, so the title of the sheet's mute row follows each
  // change.
  const { isMute, toggleMute } = useThreadMute(thread);
  const block = useThreadBlock(thread, () => showToastEx('Chặn thành công'));

  // The sheet stands next to the button, not inside it, so a press on one of its rows is not also
  // a press on the button.
  return (
    <>
      <TouchableDebounce accessibilityLabel="Tuỳ chọn" hitSlop={HitSlop} onPress={() => sheet.current?.open()}>
        <Icon icon="moreHorizontalIcon" />
      </TouchableDebounce>
      <ThreadActionSheet
        ref={sheet}
        isZRK
        dynamicLink={thread.dynamicLink}
        isMute={isMute}
        isOwner={thread.isOwner}
        threadId={thread.id}
        onBlockThread={block}
        onMutePress={toggleMute}
      />
    </>
  );
}
