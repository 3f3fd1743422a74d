import type { AxiosRequestConfig } from 'axios';

import { restClient } from '@/services/restClient';
import { runWatchers } from '@/state/core/watch';
import { delayed, wait } from '@/testing/time';

import { LoginSuccessAction, UpdateFCMTokenRequestAction } from '../Login/actions';
import { SignOutSuccessAction } from '../MyProfile/actions';
import { SignUpSuccessAction } from '../SignUp/actions';
import { sagaMiddleware, store } from '../store';

import { processAuthenticatedWatcher, updateFCMTokenWatcher } from './watchers';

const { dispatch } = store;
const knownPushToken = () => store.getState().AuthPersistent.fcmToken;

let sent: AxiosRequestConfig[];
let respond: (call: AxiosRequestConfig) => Promise<unknown>;

beforeAll(() => {
  sagaMiddleware.run(runWatchers, processAuthenticatedWatcher);
  sagaMiddleware.run(runWatchers, updateFCMTokenWatcher);
});
beforeEach(() => {
  sent = [];
  jest.spyOn(restClient, 'request').mockImplementation((call: AxiosRequestConfig) => {
    sent.push(call);
    return respond(call) as never;
  });
  jest.spyOn(console, 'log').mockImplementation();
});
afterEach(() => {
  jest.restoreAllMocks();
});

test('debounces the device report after sign-in and ignores its failure', async () => {
  const logError = jest.spyOn(console, 'error').mockImplementation();
  respond = () => Promise.reject(new Error('Network Error'));
  dispatch(LoginSuccessAction({ token: 'guest' }, 'guest'));
  await wait(1000);
  dispatch(SignUpSuccessAction({ token: 'member' }, 'phoneNumber'));
  await wait(1400);
  expect(sent).toHaveLength(0);

  await wait(5000);
  expect(sent.map(({ url }) => url)).toEqual(['/public/profile/saveDeviceInfo']);
  expect(logError).not.toHaveBeenCalled();
});

test('stores the latest push token, unless its request fails or ends after sign-out', async () => {
  respond = async ({ data }) => {
    const isSlow = data.fcmToken === 'old';
    return delayed(isSlow ? 500 : 100, { data: {} });
  };
  dispatch(UpdateFCMTokenRequestAction('old'));
  dispatch(UpdateFCMTokenRequestAction('new'));
  await wait(1000);
  expect(sent.map(({ method, url, data }) => [method, url, data])).toEqual([
    ['PUT', '/private/firebase/update-fcm-token', { fcmToken: 'old' }],
    ['PUT', '/private/firebase/update-fcm-token', { fcmToken: 'new' }],
  ]);
  expect(knownPushToken()).toBe('new');

  respond = () => Promise.reject(new Error('Network Error'));
  dispatch(UpdateFCMTokenRequestAction('newer'));
  await wait(1);
  expect(knownPushToken()).toBe('new');

  respond = () => delayed(500, { data: {} });
  dispatch(UpdateFCMTokenRequestAction('newest'));
  dispatch(SignOutSuccessAction());
  await wait(1000);
  expect(knownPushToken()).toBeUndefined();
});
