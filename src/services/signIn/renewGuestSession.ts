import { type ApiError, isSessionExpired } from '@/models/ApiError';
import { getUserProfileService } from '@/services/profile/profileServices';
import { withoutRenewal } from '@/services/service';

/**
 * Renews a guest's expired session. Call it before he signs in or registers, or he loses his items and chats: those
 * calls are public, so the backend doesn't refuse them, but it takes a guest's data only from himself.
 */
export async function renewGuestSession(guestId?: number): Promise<void> {
  // Any other failure is the profile's own, and must not keep him from signing in.
  if (guestId && isSessionExpired(await failureOf(withoutRenewal(getUserProfileService)(undefined)))) {
    const error = await failureOf(getUserProfileService());
    if (error && !isSessionExpired(error)) {
      throw error;
    }
  }
}

const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => undefined,
    (error: ApiError) => error,
  );
