import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

import { apiRequest } from '@/services/restClient';
import { runWatchers } from '@/state/core/watch';
import { delayed, wait } from '@/testing/time';

import { BadgeCounterRequestAction } from './actions';
import { Bulletin } from './reducer';
import { bulletinBadgeWatcher } from './watchers';

jest.mock('@/services/restClient', () => ({ apiRequest: jest.fn() }));

test('keeps the count from the latest successful request', async () => {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(Bulletin, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(runWatchers, bulletinBadgeWatcher);
  const countAfter = async (...responses: Promise<object>[]) => {
    for (const response of responses) {
      jest.mocked(apiRequest).mockReturnValueOnce(response as never);
      store.dispatch(BadgeCounterRequestAction({ lat: 10.8, lng: 106.7, type: 'BY_LOCATION', radius: 5 }));
    }
    await wait(20);
    return store.getState().badgeCounter;
  };
  const response = (number: number, ms = 0) => delayed(ms, { data: { data: { number } } });

  expect(await countAfter(response(7, 10), response(3))).toBe(3);
  expect(await countAfter(Promise.reject(new Error('Lost')))).toBe(3);
  expect(await countAfter(Promise.resolve({ data: {} }))).toBe(3);
  expect(await countAfter(response(0))).toBe(0);
});
