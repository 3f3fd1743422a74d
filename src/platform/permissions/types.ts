export type Permission = 'camera' | 'photos' | 'microphone' | 'location' | 'notifications';

export type { PermissionResult } from '@/models/PermissionResult';

/** What the app asks for on either platform: a position while it is in use. */
export const LOCATION_PERMISSION: Permission = 'location';
