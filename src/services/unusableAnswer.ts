import { ApiError } from '@/models/ApiError';

/** For a successful response that lacks what the screen needs. */
export const unusableAnswer = () => new ApiError(1000, 'Xảy ra lỗi dữ liệu', 'UNKNOWN');
