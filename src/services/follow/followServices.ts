import type { ResponseEnvelope } from '@/models/ResponseEnvelope';
import { checked } from '@/services/checked';
import { post, service } from '@/services/endpoint';

/** Follows a user, or stops following one who is followed already. */
export const followInteractApi = post<ResponseEnvelope, number>('/private/follow', followUserId => ({ followUserId }));
export const followInteractService = checked(service(followInteractApi));
