import { alert } from '../alert/alert';
import { deskPosition } from '../position/deskPosition.web';

import type { Permission, PermissionResult } from './types';

const NAMES = {
  camera: 'camera',
  microphone: 'microphone',
  location: 'geolocation',
  notifications: 'notifications',
} as const;

// Some browsers never report that the prompt was dismissed.
const PROMPT_TIMEOUT_MS = 20000;

const RESULTS = { granted: 'granted', prompt: 'denied', denied: 'blocked' } as const;

async function capture(device: MediaStreamConstraints): Promise<boolean> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia(device);
    stream.getTracks().forEach(track => track.stop());
    return true;
  } catch (error) {
    if ((error as Error).name === 'NotAllowedError') {
      return false;
    }
    throw error;
  }
}

async function hasCamera(): Promise<boolean> {
  const devices = await navigator.mediaDevices?.enumerateDevices().catch(() => undefined);
  return !!devices?.some(({ kind }) => kind === 'videoinput');
}

/** Each resolves to whether access is granted, and rejects if the device is missing. */
const requesters: Record<Permission, () => Promise<boolean>> = {
  // As on phones, a camera that is missing or busy isn't a refusal: the preview reports it, and the gallery still works.
  camera: async () => !(await hasCamera()) || capture({ video: true }).catch(() => true),
  microphone: () => capture({ audio: true }),
  photos: async () => true,
  location: async () =>
    (await checkPermission('location')) === 'granted' ||
    new Promise(resolve => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(true),
        error => resolve(error.code !== error.PERMISSION_DENIED),
        // Many desktops never get a position. The timeout starts after the user answers the prompt.
        { maximumAge: Infinity, timeout: 1000 },
      );
      setTimeout(resolve, PROMPT_TIMEOUT_MS, false);
    }),
  notifications: async () => (await Notification.requestPermission()) === 'granted',
};

export async function checkPermission(permission: Permission): Promise<PermissionResult> {
  if (permission === 'photos' || (permission === 'location' && deskPosition())) {
    return 'granted';
  }
  if (permission === 'camera' && !(await hasCamera())) {
    return 'granted';
  }
  try {
    const { state } = await navigator.permissions.query({ name: NAMES[permission] as PermissionName });
    // Push messages come from the desk page, so they work unless explicitly blocked.
    return permission === 'notifications' && state === 'prompt' ? 'granted' : RESULTS[state];
  } catch {
    // Not every browser supports querying this permission.
    return 'denied';
  }
}

export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  try {
    return (await requesters[permission]()) ? 'granted' : await checkPermission(permission);
  } catch {
    return 'unavailable';
  }
}

/** A page can't open the browser's settings, so this explains where they are. */
export async function openSettings(): Promise<void> {
  alert('Cho phép truy cập', 'Hãy mở cài đặt trang web ở đầu thanh địa chỉ của trình duyệt để cho phép truy cập.', [
    { text: 'Đóng' },
  ]);
}
