export type Permission = 'camera' | 'photos' | 'microphone' | 'location' | 'notifications';

export type { PermissionResult } from '@/models/PermissionResult';

/** Foreground location, on both platforms. */
export const LOCATION_PERMISSION: Permission = 'location';
