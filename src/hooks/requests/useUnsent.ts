import { useEffect, useRef } from 'react';
import { useStore } from 'react-redux';

import { useIsMounted } from '@/hooks/lifecycle/useIsMounted';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { sessionIdSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { SetUnsentAction } from '@/state/Writes/actions';
import { isDeepEqual } from '@/utils/isDeepEqual';

import { isSending } from './useRequest';

interface UnsentOptions<Draft> {
  /** What a field holds, which is kept too if its screen closes: a push message can do so at any time. */
  held?: Draft;
  /** A draft for which it returns false is dropped; `undefined` lets it wait, with those after it. */
  accepts?: (draft: Draft) => boolean | undefined;
}

/** Keeps the drafts that a form couldn't send, and calls `show` with the oldest when the form opens again. */
export function useUnsent<Draft>(
  form: string,
  show: (draft: Draft) => void,
  { held, accepts = () => true }: UnsentOptions<Draft> = {},
) {
  const store = useStore<RootState>();
  const isMounted = useIsMounted();
  const failed = useRef<Draft>(undefined);
  const read = () => (store.getState().Writes.unsent[form] ?? []) as Draft[];
  const write = (drafts: Draft[]) => void store.dispatch(SetUnsentAction({ form, drafts }));

  const keep = useLatestCallback((draft: Draft) => write([...read(), draft]));
  /** Makes room for something else that the user wants to write first. */
  const setAside = useLatestCallback((draft: Draft) => write([draft, ...read()]));
  /** Call it whenever the form is cleared. Returns false if nothing is waiting. */
  const showNext = useLatestCallback((): boolean => {
    const waiting = isMounted() ? read() : [];
    const isOnItsWay = isSending(form)(store.getState());
    // Nothing stored is newer than what is still being sent.
    const isAccepted = (draft: Draft) => isOnItsWay || accepts(draft);
    const wanted = waiting.filter(draft => isAccepted(draft) !== false);
    const next = wanted[0] && isAccepted(wanted[0]) ? wanted[0] : undefined;
    // A form's draft stays until its response arrives, because the user may leave again before that.
    const left = next && !isOnItsWay ? wanted.slice(1) : wanted;
    if (left.length < waiting.length) {
      write(left);
    }
    if (next) {
      // Its sender may put it back after a failure, and `keepFailed` must then replace it.
      failed.current = next;
      show(next);
    }
    return !!next;
  });

  const showFirst = useEffectEvent(showNext);
  const keepHeld = useEffectEvent(() => held && setAside(held));
  const getSessionId = useLatestCallback(() => sessionIdSelector.selector(store.getState()));
  const writerId = useRef<string>(undefined);
  const isHolding = held !== undefined;
  useEffect(() => {
    if (isHolding) {
      // A guest may have signed in since the form opened.
      writerId.current = getSessionId();
    }
  }, [isHolding, getSessionId]);
  useEffect(() => {
    showFirst();
    return () => {
      // A sign-out closes the screens after it has cleared the store for the next user.
      if (getSessionId() === writerId.current) {
        keepHeld();
      }
    };
  }, [getSessionId]);

  return {
    showNext,
    keep,
    setAside,
    /** For a form that holds its content until the backend has it. Call it with each failure, and without one once sent. */
    keepFailed(draft?: Draft) {
      const others = read().filter(other => !isDeepEqual(other, failed.current));
      failed.current = draft;
      write(draft === undefined ? others : [...others, draft]);
    },
  };
}
