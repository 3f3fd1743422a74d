/** "denied" may be asked for again, "blocked" only changes in the settings; "unavailable": there is no such device. */
export type PermissionResult = 'granted' | 'denied' | 'blocked' | 'unavailable';
