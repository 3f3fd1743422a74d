import { syncToggles } from '../Toggles/syncToggles';

export interface FollowablePerson {
  userId?: number;
  /** Whether the user follows this person. */
  followed?: boolean;
}

/**
 * Runs a request that tells whether the user follows the people in its response. The changes made in the app win over a
 * person's record, so each response has to replace them.
 */
export const syncFollows = <Response>(
  request: () => Promise<Response>,
  peopleOf: (response: Response) => FollowablePerson[],
): Promise<Response> =>
  syncToggles('follow', request, (response, stored) => {
    const changedPeople = peopleOf(response).filter(({ userId = 0 }) => stored[userId] !== undefined);
    return Object.fromEntries(changedPeople.map(({ userId, followed }) => [userId, !!followed]));
  });
