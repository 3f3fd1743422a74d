import { alert } from '../alert/alert';
import { deskPosition } from '../position/deskPosition.web';

import type { Permission, PermissionResult } from './types';

const NAMES = {
  camera: 'camera',
  microphone: 'microphone',
  location: 'geolocation',
  notifications: 'notifications',
} as const;

// Some browsers never tell that the user has closed the question without an answer.
const LONGEST_QUESTION = 20000;

const ANSWERS = { granted: 'granted', prompt: 'denied', denied: 'blocked' } as const;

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

/** Answers whether access is granted, and fails where there is no such device. */
const ask: Record<Permission, () => Promise<boolean>> = {
  camera: () => capture({ video: true }),
  microphone: () => capture({ audio: true }),
  photos: async () => true,
  location: async () =>
    (await checkPermission('location')) === 'granted' ||
    new Promise(resolve => {
      navigator.geolocation.getCurrentPosition(
        () => resolve(true),
        error => resolve(error.code !== error.PERMISSION_DENIED),
        // Many desks never find a position. The time runs once the user has answered.
        { maximumAge: Infinity, timeout: 1000 },
      );
      setTimeout(resolve, LONGEST_QUESTION, false);
    }),
  notifications: async () => (await Notification.requestPermission()) === 'granted',
};

export async function checkPermission(permission: Permission): Promise<PermissionResult> {
  if (permission === 'photos' || (permission === 'location' && deskPosition())) {
    return 'granted';
  }
  try {
    const { state } = await navigator.permissions.query({ name: NAMES[permission] as PermissionName });
    // Push messages come from the page around the phone, unless the user has blocked them.
    return permission === 'notifications' && state === 'prompt' ? 'granted' : ANSWERS[state];
  } catch {
    // Not every browser can tell without asking.
    return 'denied';
  }
}

export async function requestPermission(permission: Permission): Promise<PermissionResult> {
  try {
    return (await ask[permission]()) ? 'granted' : await checkPermission(permission);
  } catch {
    return 'unavailable';
  }
}

/** No page can open the browser's settings: it says where they are. */
export async function openSettings(): Promise<void> {
  alert('Cho phép truy cập', 'Hãy mở cài đặt trang web ở đầu thanh địa chỉ của trình duyệt để cho phép truy cập.', [
    { text: 'Đóng' },
  ]);
}
