import { useCallback, useRef, useState } from 'react';

import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import type { ForumThread } from '@/models/ForumThread';

import { ThreadActionSheet } from './ThreadActionSheet';

/** One menu for all of the viewer's own threads in a list. Render `menu` beside it and pass `openMenu` to the cards. */
export function useOwnThreadMenu(onDeleted: () => void) {
  const sheet = useRef<ActionSheetRef>(null);
  const [thread, setThread] = useState<ForumThread>();

  const openMenu = useCallback((pressed: ForumThread) => {
    setThread(pressed);
    sheet.current?.open();
  }, []);

  const menu = (
    <ThreadActionSheet
      ref={sheet}
      isOwner
      dynamicLink={thread?.dynamicLink}
      threadId={thread?.id}
      onDeleted={onDeleted}
    />
  );
  return { openMenu, menu };
}
