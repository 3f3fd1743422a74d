import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

import { apiRequest } from '@/services/restClient';
import { delayed, wait } from '@/testing/time';

import { BadgeCounterRequestAction } from './actions';
import { Bulletin } from './reducer';
import { bulletinBadgeWatcher } from './watchers';

jest.mock('@/services/restClient', () => ({ apiRequest: jest.fn() }));

test('the count is that of the last answer that there was', async () => {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(Bulletin, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(bulletinBadgeWatcher);
  const countAfter = async (...answers: Promise<object>[]) => {
    for (const answer of answers) {
      jest.mocked(apiRequest).mockReturnValueOnce(answer as never);
      store.dispatch(BadgeCounterRequestAction({ lat: 10.8, lng: 106.7, type: 'BY_LOCATION', radius: 5 }));
    }
    await wait(20);
    return store.getState().badgeCounter;
  };
  const answer = (number: number, ms = 0) => delayed(ms, { data: { data: { number } } });

  expect(await countAfter(answer(7, 10), answer(3))).toBe(3);
  expect(await countAfter(Promise.reject(new Error('Lost')))).toBe(3);
  expect(await countAfter(Promise.resolve({ data: {} }))).toBe(3);
  expect(await countAfter(answer(0))).toBe(0);
});
