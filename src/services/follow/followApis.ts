import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { del, get, post } from '@/services/endpoint';

/** Follows a user, or stops following one who is followed already. */
export const followInteractApi = post<ResponseEnvelope, { followUserId: number }>('/private/follow');

interface ListedUser {
  fullname: string;
  avatar: string;
  areaText: string;
}

export interface FollowedUser extends ListedUser {
  followUserId: number;
}

export interface Follower extends ListedUser {
  userId: number;
  /** "1" if the user follows this follower back. */
  isFollow: '0' | '1';
}

interface Paging {
  limit: number;
  offset: number;
}

export const getFollowingApi = get<ResponseEnvelope<never, FollowedUser>, Paging>('/private/follow/following');
export const getFollowerApi = get<ResponseEnvelope<never, Follower>, Paging>('/private/follow/followed');

/** Stops a follower from following the user. */
export const removeFollowerUserApi = del<ResponseEnvelope, { followUserId: number }>(
  '/private/follow/remove-follow-of-user-following-me',
);
