import { UNEXPLAINED_FAILURE } from '@/models/ApiError';

import { showToastEx } from './showToastEx';

/** For a user who has just asked for it, and so knows what has failed. A refusal may come without a text. */
export const toastReason = ({ message }: { message?: string }): void => showToastEx(message || UNEXPLAINED_FAILURE);
