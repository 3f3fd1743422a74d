import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { post } from '@/services/endpoint';

/** Follows a user, or stops following one who is followed already. */
export const followInteractApi = post<ResponseEnvelope, { followUserId: number }>('/private/follow');
