import { getInitialPush, onPush, onPushOpened } from './push';

let mockApps = [{}];
let mockTap: (message: object) => void;
let mockOpening: object | null;

jest.mock('@react-native-firebase/app', () => ({ getApps: () => mockApps }));
jest.mock('@react-native-firebase/messaging', () => ({
  getMessaging: () => ({}),
  getInitialNotification: async () => mockOpening,
  onNotificationOpenedApp: (_: object, listener: typeof mockTap) => (mockTap = listener),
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

test('a build without an account at the push service listens in vain, but runs', () => {
  mockApps = [];
  expect(onPush(jest.fn())).toEqual(expect.any(Function));
});
