import { ApiError, isSessionExpired, SESSION_EXPIRED_TEXT } from '@/models/ApiError';
import type { UploadResponse } from '@/platform/fileUpload/types';

import { authHeader } from './sessionHeaders';
import { withSession } from './sessionRenewal';

/** Uploads in the user's name. Unlike with a plain upload, an expired session rejects. */
export const uploadAsUser = (upload: (headers: Record<string, string>) => Promise<UploadResponse>) =>
  withSession(async () => {
    const response = await upload(authHeader());
    if (isSessionExpired(response)) {
      throw new ApiError(response.status, SESSION_EXPIRED_TEXT);
    }
    return response;
  }, true);
