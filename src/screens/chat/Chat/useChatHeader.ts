/*
 * Loads a conversation's header on mount and again on a block change, on a product reload event or
 * when the caller asks. Reloads may overlap, so each takes a number, and an answer is applied only
 * if no later one has been.
 */
import { useEffect, useRef, useState } from 'react';

import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useReloadAfterBlock } from '@/hooks/people/useReloadAfterBlock';
import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { getChatInitializeDataApiService } from '@/services/chat/chatServices';
import { syncToggles } from '@/state/Toggles/syncToggles';
import { AppEvents } from '@/utils/AppEvents';

/** The conversation's header record. A failed reload keeps the previous one. */
export function useChatHeader(conversationId: number) {
  const [header, setHeader] = useState<{ record?: ChatHeaderInfo; hasFailed?: boolean }>({});
  // Kept in a ref because counting must not cause a render.
  const requests = useRef({ started: 0, applied: 0 });

  const reload = useLatestCallback(async () => {
    const order = ++requests.current.started;
    try {
      // The response also feeds the shared notification toggle for this conversation; a response
      // without data changes none.
      const { data } = await syncToggles(
        'chatNotification',
        () => getChatInitializeDataApiService(conversationId),
        response => (response.data ? { [conversationId]: !!response.data.canNotification } : {}),
      );
      // If request 2 is applied first, the late answer to request 1 is dropped, since 1 > 2 is
      // false.
      if (order > requests.current.applied) {
        requests.current.applied = order;
        setHeader({ record: data ?? undefined, hasFailed: !data });
      }
    } catch {
      setHeader(({ record }) => ({ record, hasFailed: true }));
    }
  });
  useEffect(() => void reload(), [reload]);
  useReloadAfterBlock(reload);
  useAppEvent(AppEvents.PRODUCT_DETAIL_RELOAD, reload);

  return { ...header, reload };
}
