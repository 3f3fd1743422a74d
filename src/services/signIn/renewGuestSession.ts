import { isSessionExpired } from '@/models/ApiError';
import { getUserProfileService } from '@/services/profile/profileServices';

/**
 * Renews a guest's expired session. Call it before he signs in or registers, or he loses his items and chats: those
 * calls are public, so the backend doesn't refuse them, but it takes a guest's data only from himself.
 */
export async function renewGuestSession(guestId?: number): Promise<void> {
  if (guestId) {
    await getUserProfileService().catch((error: unknown) => {
      if (!isSessionExpired(error)) {
        throw error;
      }
    });
  }
}
