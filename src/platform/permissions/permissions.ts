/*
 * Checks and requests permissions through Expo's modules. Both paths look up a loader by
 * permission, call the matching function and reduce the response to one of three results. Errors
 * from loading or calling a module reach the caller.
 */
import type { PermissionResponse } from 'expo';
import { Linking } from 'react-native';

import type { Permission, PermissionResult } from './types';

interface PermissionApi {
  check(): Promise<PermissionResponse>;
  request(): Promise<PermissionResponse>;
}

// Each library maps its permission to the OS version, and is loaded on first use.
const permissionApis: Record<Permission, () => Promise<PermissionApi>> = {
  async camera() {
    const { Camera } = await import('expo-camera');
    return { check: Camera.getCameraPermissionsAsync, request: Camera.requestCameraPermissionsAsync };
  },
  async microphone() {
    const { Camera } = await import('expo-camera');
    return { check: Camera.getMicrophonePermissionsAsync, request: Camera.requestMicrophonePermissionsAsync };
  },
  async photos() {
    const picker = await import('expo-image-picker');
    return {
      check: () => picker.getMediaLibraryPermissionsAsync(),
      request: () => picker.requestMediaLibraryPermissionsAsync(),
    };
  },
  async location() {
    const location = await import('expo-location');
    // Covers location access in the foreground only.
    return { check: location.getForegroundPermissionsAsync, request: location.requestForegroundPermissionsAsync };
  },
  async notifications() {
    const notifications = await import('expo-notifications');
    return {
      check: notifications.getPermissionsAsync,
      request: () => notifications.requestPermissionsAsync(),
    };
  },
};

/**
 * A status other than granted, including undetermined, becomes 'denied' while the system can still
 * ask and 'blocked' once it can't. A new request is therefore only useful after 'denied'.
 */
function toResult({ status, canAskAgain }: PermissionResponse): PermissionResult {
  if (status === 'granted') {
    return 'granted';
  }
  return canAskAgain ? 'denied' : 'blocked';
}

/** Never shows a dialog. */
export async function checkPermission(permission: Permission): Promise<PermissionResult> {
  const api = await permissionApis[permission]();
  return toResult(await api.check());
}

/**
 * Unlike the check, this may show the system's dialog, and it resolves with the state after the
 * answer.
 */
export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  const api = await permissionApis[permission]();
  return toResult(await api.request());
}

/** Opens the app's page of the system settings. */
export const openSettings = (): Promise<void> => Linking.openSettings();
