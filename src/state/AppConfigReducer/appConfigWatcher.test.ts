import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

import { getAppConfigService } from '@/services/appConfig/appConfigServices';
import { wait } from '@/testing/time';

import { AppConfigRequestAction } from './actions';
import { appConfigWatcher } from './appConfigWatcher';
import { AppConfigReducer } from './reducer';

jest.mock('@/services/appConfig/appConfigServices');

test('the last good configuration stays until a newer one has come', async () => {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(AppConfigReducer, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(appConfigWatcher);
  const ask = () => store.dispatch(AppConfigRequestAction());

  let answerFirst!: (answer: { responseCode: number; data: object }) => void;
  const service = jest.mocked(getAppConfigService);
  service.mockReturnValueOnce(new Promise(resolve => (answerFirst = resolve)));
  service.mockResolvedValueOnce({ responseCode: 200, data: { biddingRule: 2 } });
  ask();
  ask();
  answerFirst({ responseCode: 200, data: { biddingRule: 1 } });
  await wait();
  expect(store.getState()).toEqual({ config: { biddingRule: 2 }, loadingStatus: 'SUCCESS' });

  const error = { status: 601 };
  service.mockRejectedValueOnce(error);
  ask();
  expect(store.getState()).toMatchObject({ config: { biddingRule: 2 }, loadingStatus: 'REQUEST' });
  await wait();
  expect(store.getState()).toEqual({ config: { biddingRule: 2 }, loadingStatus: 'FAILURE', error });

  service.mockResolvedValueOnce({ responseCode: 200 });
  ask();
  await wait();
  expect(store.getState()).toMatchObject({ config: {}, loadingStatus: 'SUCCESS' });
});
