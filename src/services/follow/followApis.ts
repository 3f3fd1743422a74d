import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

/** Follows a user, or stops following one who is followed already. */
export const followInteractApi = post<ResponseEnvelope, { followUserId: number }>('/private/follow');

export interface FollowedUser {
  followUserId: number;
  fullname: string;
  avatar: string;
  areaText: string;
}

export const getFollowingApi = get<ResponseEnvelope<never, FollowedUser>, { limit: number; offset: number }>(
  '/private/follow/following',
);
