/*
 * Runs the push module against a fake Firebase that the tests steer through shared variables. The
 * module's record of handled ids lasts for the whole file, so new tests need message ids of their
 * own.
 */
import { getInitialPush, getPushToken, onPush, onPushOpened } from './push';

/**
 * Jest hoists the mock factories above these and accepts outer variables in them only if the name
 * starts with `mock`.
 */
let mockApps = [{}];
let mockTap: (message: object) => void;
let mockInitialMessage: object | null;
const mockUnsubscribe = jest.fn();

jest.mock('@react-native-firebase/app', () => ({ getApps: () => mockApps }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () => mockInitialMessage,
  onNotificationOpenedApp: (_: object, listener: typeof mockTap) => (mockTap = listener),
  getToken: async () => {
    throw new Error('No APNS token');
  },
  onTokenRefresh: (_: object, listener: (token: string) => void) => {
    // Deferred because the listener calls `stop`, which is assigned only after this function has
    // returned.
    setTimeout(listener, 0, 'late');
    return mockUnsubscribe;
  },
  onMessage: () => {
    throw new Error('No account');
  },
}));

test('a tap that Android reports twice is handled once', async () => {
  const listener = jest.fn();
  onPushOpened(listener);
  mockTap({ messageId: 'a' });
  mockInitialMessage = { messageId: 'a' };
  expect(await getInitialPush()).toBeUndefined();

  // The reverse order: the launch message claims the id, so the tap after it is dropped.
  mockInitialMessage = { messageId: 'b' };
  expect(await getInitialPush()).toEqual({ messageId: 'b' });
  mockTap({ messageId: 'b' });
  expect(listener).toHaveBeenCalledTimes(1);
});

test('resolves with the push token once it becomes available', async () => {
  expect(await getPushToken()).toBe('late');
  expect(mockUnsubscribe).toHaveBeenCalledTimes(1);
});

test('subscribing does not throw in a build without Firebase', () => {
  mockApps = [];
  expect(onPush(jest.fn())).toEqual(expect.any(Function));
});
