/*
 * Shows a failed call's own message, or a general one when that is missing or empty.
 */
import type { ApiError } from '@/models/ApiError';
import { InfoAlert } from '@/utils/functional/alerts';

export const alertGroupFailure = (error?: ApiError) =>
  InfoAlert('Lỗi', error?.message || 'Xảy ra lỗi. Vui lòng thử lại');
