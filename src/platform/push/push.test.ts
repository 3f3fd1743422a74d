import { getInitialPush, getPushToken, onPush, onPushOpened } from './push';

let mockApps = [{}];
let mockTap: (message: object) => void;
let mockOpening: object | null;
const mockStop = jest.fn();

jest.mock('@react-native-firebase/app', () => ({ getApps: () => mockApps }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () => mockOpening,
  onNotificationOpenedApp: (_: object, listener: typeof mockTap) => (mockTap = listener),
  getToken: async () => {
    throw new Error('No APNS token');
  },
  onTokenRefresh: (_: object, listener: (token: string) => void) => {
    setTimeout(listener, 0, 'late');
    return mockStop;
  },
  onMessage: () => {
    throw new Error('No account');
  },
}));

test('a tap that Android tells of in both ways is followed once', async () => {
  const listener = jest.fn();
  onPushOpened(listener);
  mockTap({ messageId: 'a' });
  mockOpening = { messageId: 'a' };
  expect(await getInitialPush()).toBeUndefined();

  mockOpening = { messageId: 'b' };
  expect(await getInitialPush()).toEqual({ messageId: 'b' });
  mockTap({ messageId: 'b' });
  expect(listener).toHaveBeenCalledTimes(1);
});

test('a phone that has no address yet tells it as soon as it has one', async () => {
  expect(await getPushToken()).toBe('late');
  expect(mockStop).toHaveBeenCalledTimes(1);
});

test('a build without an account at the push service listens in vain, but runs', () => {
  mockApps = [];
  expect(onPush(jest.fn())).toEqual(expect.any(Function));
});
