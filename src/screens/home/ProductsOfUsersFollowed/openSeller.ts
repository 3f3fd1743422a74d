/*
 * Opens a seller's public profile, and does nothing when the id is missing or 0.
 */
import { NavigationServices } from '@/utils/NavigationServices';

export function openSeller(userId?: number): void {
  if (userId) {
    NavigationServices.navigate('PublicProfile', { userId });
  }
}
