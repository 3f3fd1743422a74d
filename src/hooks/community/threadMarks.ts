import type { ForumThread } from '@/models/ForumThread';
import { store } from '@/state/store';
import { SetTogglesAction, type ToggleValues, type ValuesById } from '@/state/Toggles/actions';
import { syncToggles } from '@/state/Toggles/syncToggles';

import { toLikeMark, toVoteMark } from './useMarks';

type ThreadMarks = Pick<ToggleValues, 'threadLike' | 'threadVote' | 'threadSave' | 'threadMute'>;
type MarkKind = keyof ThreadMarks;

/** What a thread's record says about the user's like, vote, bookmark and mute. */
export const markOf: { [Kind in MarkKind]: (thread: Partial<ForumThread>) => ThreadMarks[Kind] } = {
  threadLike: toLikeMark,
  threadVote: toVoteMark,
  threadSave: ({ isSaved }) => !!isSaved,
  threadMute: ({ mute }) => !!mute,
};

const kinds = Object.keys(markOf) as MarkKind[];

function syncKind<Kind extends MarkKind, Response>(
  kind: Kind,
  request: () => Promise<Response>,
  threadsOf: (response: Response) => ForumThread[],
) {
  return syncToggles(kind, request, (response, stored) => {
    const changed = threadsOf(response).filter(({ id }) => stored[id] !== undefined);
    return Object.fromEntries(changed.map(thread => [thread.id, markOf[kind](thread)])) as ValuesById<Kind>;
  });
}

interface ThreadResponse {
  data?: unknown;
  dataArray?: unknown;
}

/**
 * Wraps a service that loads threads. The marks that the user has set in the app win over a thread's record, so each
 * response has to replace them.
 */
export const withThreadMarks =
  <Args extends unknown[], Response extends ThreadResponse>(service: (...args: Args) => Promise<Response>) =>
  async (...args: Args): Promise<Response> => {
    const threadsOf = ({ data, dataArray }: Response) => (dataArray ?? (data ? [data] : [])) as ForumThread[];
    const response = service(...args);
    await Promise.all(kinds.map(kind => syncKind(kind, () => response, threadsOf)));
    return response;
  };

/** Takes over a score that arrived live, unless the record's own score is shown. */
export function storeThreadScore(threadId: number, votes: number): void {
  const mark = store.getState().Toggles.threadVote[threadId];
  if (mark) {
    store.dispatch(SetTogglesAction({ kind: 'threadVote', values: { [threadId]: { ...mark, votes } } }));
  }
}
