/** "denied" can be requested again, "blocked" changes only in the settings, "unavailable" means no device support. */
export type PermissionResult = 'granted' | 'denied' | 'blocked' | 'unavailable';
