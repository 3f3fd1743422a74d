import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { get, post } from '@/services/endpoint';

/** Blocks a user, or lifts the block on one who is blocked already. */
export const blockInteractApi = post<ResponseEnvelope, { blockUserId: number }>('/private/block');

export interface BlockedUserItem {
  blockUserId: number;
  fullname: string;
  avatar: string;
  areaText: string;
}

export const getBlockingUsersApi = get<ResponseEnvelope<never, BlockedUserItem>, { limit: number; offset: number }>(
  '/private/block/blocking',
);
