export type Permission = 'camera' | 'photos' | 'microphone' | 'location' | 'notifications';

/** "denied" may be asked for again, "blocked" only changes in the settings; "unavailable": there is no such device. */
export type PermissionAnswer = 'granted' | 'denied' | 'blocked' | 'unavailable';

/** What the app asks for on either platform: a position while it is in use. */
export const LOCATION_PERMISSION: Permission = 'location';
