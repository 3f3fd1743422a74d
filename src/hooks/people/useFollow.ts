import { LayoutAnimation } from 'react-native';

import { useToggle } from '@/hooks/requests/useToggle';
import { type ApiError, isRejected } from '@/models/ApiError';
import { getFollowedIds } from '@/services/follow/followServices';
import { followCall } from '@/state/FollowReducer/followCall';
import { type FollowablePerson, syncFollows } from '@/state/FollowReducer/syncFollows';
import { syncToggles } from '@/state/Toggles/syncToggles';
import { toastReason } from '@/utils/toastReason';

/**
 * Loads whom the user follows, for records that don't say. Without it a button could offer "follow" and unfollow, since
 * the endpoint only flips the state. On failure the stored values stay.
 */
export function refreshFollows(): void {
  syncToggles('follow', getFollowedIds, (ids, stored) => {
    const forgotten = Object.fromEntries(Object.keys(stored).map(id => [id, undefined]));
    const followed = Object.fromEntries([...ids].map(id => [id, true]));
    return { ...forgotten, ...followed };
  }).catch(() => undefined);
}

/** Wraps a service that tells whether the user follows the people in its response. */
export const withFollows =
  <Args extends unknown[], Response>(
    service: (...args: Args) => Promise<Response>,
    peopleOf: (response: Response) => FollowablePerson[],
  ) =>
  (...args: Args): Promise<Response> =>
    syncFollows(() => service(...args), peopleOf);

interface FollowOptions {
  /** What the user's record says. */
  initial?: boolean;
  /** Never shows a toast. */
  silent?: boolean;
  /** Changes the value before the response. */
  optimistic?: boolean;
  onChanged?: () => void;
  /** Replaces the toast, and also hears of a lost connection. */
  onFailure?: (error: ApiError) => void;
}

/** The state of a follow button. Unless it is optimistic, only a 4xx error shows a toast. */
export function useFollow(
  userId = 0,
  { initial = false, silent = false, optimistic = false, onChanged, onFailure }: FollowOptions = {},
) {
  // A button that changes back needs an explanation.
  const explain = (error: ApiError) => (isRejected(error) || optimistic) && toastReason(error);
  const { value, loading, change } = useToggle({
    ...followCall(userId),
    initial,
    optimistic,
    onSuccess() {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
      onChanged?.();
    },
    showFailure: onFailure ?? (silent ? undefined : explain),
  });

  const toggle = async () => {
    if (userId) {
      await change(!value);
    }
  };

  return { followed: value, loading, toggle };
}
