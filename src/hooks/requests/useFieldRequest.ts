import { useIsFocused } from '@react-navigation/native';
import { shallowEqual, useSelector } from 'react-redux';

import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { RootState } from '@/state/store';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';

import { type RequestOptions, toWriteKey, useRequest } from './useRequest';
import { useUnsent } from './useUnsent';

interface FieldRequestOptions<Draft, Result> extends Omit<
  RequestOptions<[draft: Draft], Result>,
  'isParallel' | 'onFailure' | 'isDraft' | 'showSuccess'
> {
  /** Under which the store keeps what waits. It can't be the write's key, under which `useUnsent` keeps what it shows. */
  form: string;
  /** Puts a draft into the field. */
  show: (draft: Draft) => void;
  /** What the field holds, if anything would be lost with it. */
  held?: Draft;
  isEmpty: boolean;
  /** As for `useUnsent`. */
  accepts?: (draft: Draft, sending: Draft[]) => boolean | undefined;
  /** Whether something may have been set aside for the draft, which comes back after it then. */
  isInterruption?: (draft: Draft) => boolean;
  /** Runs in every open copy of the field. */
  onSent: (result: Result, draft: Draft) => void;
}

/**
 * `useRequest` for a field that is cleared at once, such as a comment's. What failed, was set aside or left behind waits
 * until the field on screen is empty and everything sent has been answered: a second press would send it too.
 */
export function useFieldRequest<Draft, Result>(
  service: (draft: Draft) => Promise<Result>,
  { form, show, held, isEmpty, accepts, isInterruption, onSent, ...options }: FieldRequestOptions<Draft, Result>,
) {
  const key = toWriteKey(options);
  const sending = useSelector(
    ({ Writes }: RootState) =>
      Object.values(Writes.running).flatMap(write => (write?.key === key ? [write.draft as Draft] : [])),
    shallowEqual,
  );
  const isAccepted = (draft: Draft) => (accepts ? accepts(draft, sending) : true);
  const { showNext, keep, setAside } = useUnsent(form, show, { held, accepts: isAccepted });

  const { send } = useRequest(service, {
    ...options,
    isParallel: true,
    isDraft: true,
    onSuccess(result, draft) {
      options.onSuccess?.(result, draft);
      emitter.emit(AppEvents.DRAFT_SENT, { form, result, draft });
    },
    onFailure: (_, draft) => (isInterruption?.(draft) ? setAside : keep)(draft),
  });
  useAppEvent(AppEvents.DRAFT_SENT, sent => {
    if (sent.form === form) {
      onSent(sent.result as Result, sent.draft as Draft);
    }
  });

  const isFocused = useIsFocused();
  const waiting = useSelector(({ Writes }: RootState) => Writes.unsent[form] as Draft[] | undefined);
  const next = isFocused && !sending.length ? waiting?.[0] : undefined;
  const isDue = !!next && isAccepted(next) !== undefined;
  const restoreNext = useLatestCallback(() => void (isEmpty && isDue && showNext()));
  useChanged(isDue && next, restoreNext);

  return { send, sending, showNext, restoreNext, setAside };
}
