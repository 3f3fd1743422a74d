import { eventSource, fakeExpoModules } from '../harness/nativeModules';

type Status = 'granted' | 'denied';

export const permissions = {
  /** What the user answers when the system asks. */
  answer: 'granted' as Status,
  /** The answers so far, by permission. */
  given: {} as Record<string, Status>,
};

export const position = { latitude: 10.7757, longitude: 106.7004 };

/** The two methods by which an Expo module checks and requests a permission, such as `getCameraPermissionsAsync`. */
export function permissionMethods(permission: string, infix = '') {
  const check = async () => {
    const status = permissions.given[permission] ?? 'undetermined';
    return { status, granted: status === 'granted', canAskAgain: status !== 'denied', expires: 'never' };
  };
  const request = () => {
    permissions.given[permission] ??= permissions.answer;
    return check();
  };
  return { [`get${infix}PermissionsAsync`]: check, [`request${infix}PermissionsAsync`]: request };
}

fakeExpoModules({
  ExpoLocation: {
    ...eventSource,
    ...permissionMethods('location', 'Foreground'),
    getLastKnownPositionAsync: async () => null,
    getCurrentPositionAsync: async () => ({ coords: { ...position }, timestamp: Date.now() }),
  },
  ExpoTrackingTransparency: permissionMethods('tracking'),
  ExpoNotificationPermissionsModule: permissionMethods('notifications'),
  ExpoTopicSubscriptionModule: {},
  ExpoNotificationChannelManager: {},
  ExpoNotificationChannelGroupManager: {},
});
