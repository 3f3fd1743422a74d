import { followInteractService, getFollowedIds } from '@/services/follow/followServices';
import type { ToggleCall } from '@/state/Toggles/sendToggle';

/** How a user is followed, or no longer followed, wherever the button is. */
export const followCall = (userId: number): ToggleCall<'follow'> => ({
  kind: 'follow',
  id: userId,
  send: () => followInteractService(userId),
  load: async () => (await getFollowedIds()).has(userId),
});
