import { useCallback, useRef, useState } from 'react';

import type { ActionSheetRef } from '@/components/sheets/ActionSheet';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import type { ForumThread } from '@/models/ForumThread';
import { AppEvents } from '@/utils/AppEvents';

import { ThreadActionSheet } from './ThreadActionSheet';

/**
 * One menu for all of the viewer's own threads in a list. Render `menu` beside it and pass `openMenu` to the cards.
 * `onDeleted` also runs when a thread is deleted on its own screen.
 */
export function useOwnThreadMenu(onDeleted: () => void) {
  useAppEvent(AppEvents.THREAD_DELETE, onDeleted);
  const sheet = useRef<ActionSheetRef>(null);
  const [thread, setThread] = useState<ForumThread>();

  const openMenu = useCallback((pressed: ForumThread) => {
    setThread(pressed);
    sheet.current?.open();
  }, []);

  const menu = <ThreadActionSheet ref={sheet} isOwner dynamicLink={thread?.dynamicLink} threadId={thread?.id} />;
  return { openMenu, menu };
}
