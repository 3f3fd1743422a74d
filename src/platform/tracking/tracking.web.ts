// The browser form has neither.
export async function requestTrackingPermission(): Promise<void> {}

export async function initializeFacebook(): Promise<void> {}
