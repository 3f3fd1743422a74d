// Both are no-ops in the browser build.
export async function requestTrackingPermission(): Promise<void> {}

export async function initializeFacebook(): Promise<void> {}
