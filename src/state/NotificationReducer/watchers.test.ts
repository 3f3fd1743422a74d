import { ApiError } from '@/models/ApiError';
import { apiRequest } from '@/services/restClient';
import { runWatchers } from '@/state/core/watch';
import { delayed, wait } from '@/testing/time';

import { SignOutSuccessAction } from '../MyProfile/actions';
import { sagaMiddleware, store } from '../store';

import { NotificationFetchUnreadAction, NotificationReadAllAction } from './actions';
import { fetchNotificationWatcher } from './watchers';

jest.mock('@/services/restClient', () => ({ apiRequest: jest.fn() }));
sagaMiddleware.run(runWatchers, fetchNotificationWatcher);

const request = jest.mocked(apiRequest);
const state = () => store.getState().NotificationReducer;

/** Requests the count and waits out the debounce; the response takes another 100 ms. */
async function requestCount(numberUnreadNotification: unknown) {
  const response = { data: { data: { numberUnreadNotification } } };
  request.mockImplementationOnce(() => delayed(100, response as never));
  for (let times = 0; times < 5; times++) {
    store.dispatch(NotificationFetchUnreadAction());
  }
  await wait(800);
}

beforeEach(() => request.mockReset().mockResolvedValue({ data: {} } as never));

test.each([
  [12, '12'],
  ['7', '7'],
  ['0', ''],
  [undefined, ''],
])('debounces the request, and the count %p gives the badge %p', async (count, badge) => {
  await requestCount(count);
  await wait(100);
  expect(request).toHaveBeenCalledTimes(1);
  expect(state().notifyBadge).toBe(badge);
});

test('a failed request keeps the badge, and the list that has loaded', async () => {
  await requestCount(3);
  request.mockRejectedValueOnce(new ApiError(601));
  store.dispatch(NotificationFetchUnreadAction());
  await wait(800);
  expect(state()).toMatchObject({ notifyBadge: '3', firstLoading: false });
  expect(state().status).toBeUndefined();
});

test.each([
  ['all were read', NotificationReadAllAction(), '0'],
  ['the user signed out', SignOutSuccessAction(), undefined],
])('ignores a count that arrives after %s', async (_, action, badge) => {
  await requestCount(3);
  store.dispatch(action);
  await wait(100);
  expect(state().notifyBadge).toBe(badge);
});
