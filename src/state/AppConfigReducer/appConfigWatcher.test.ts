import { applyMiddleware, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

import { getAppConfigService } from '@/services/appConfig/appConfigServices';
import { runWatchers } from '@/state/core/watch';
import { wait } from '@/testing/time';

import { AppConfigRequestAction } from './actions';
import { appConfigWatcher } from './appConfigWatcher';
import { AppConfigReducer } from './reducer';

jest.mock('@/services/appConfig/appConfigServices');

test('keeps the last loaded config until a newer one arrives', async () => {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(AppConfigReducer, applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(runWatchers, appConfigWatcher);
  const load = () => store.dispatch(AppConfigRequestAction());

  let resolveFirst!: (response: { responseCode: number; data: object }) => void;
  const service = jest.mocked(getAppConfigService);
  service.mockReturnValueOnce(new Promise(resolve => (resolveFirst = resolve)));
  service.mockResolvedValueOnce({ responseCode: 200, data: { biddingRule: 2 } });
  load();
  load();
  resolveFirst({ responseCode: 200, data: { biddingRule: 1 } });
  await wait();
  expect(store.getState()).toEqual({ config: { biddingRule: 2 }, loadingStatus: 'SUCCESS' });

  const error = { status: 601 };
  service.mockRejectedValueOnce(error);
  load();
  expect(store.getState()).toMatchObject({ config: { biddingRule: 2 }, loadingStatus: 'REQUEST' });
  await wait();
  expect(store.getState()).toEqual({ config: { biddingRule: 2 }, loadingStatus: 'FAILURE', error });

  service.mockResolvedValueOnce({ responseCode: 200 });
  load();
  await wait();
  expect(store.getState()).toMatchObject({ config: {}, loadingStatus: 'SUCCESS' });
});
