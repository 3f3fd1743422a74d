import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { post } from '@/services/endpoint';

/** Blocks a user, or lifts the block on one who is blocked already. */
export const blockInteractApi = post<ResponseEnvelope, { blockUserId: number }>('/private/block');
