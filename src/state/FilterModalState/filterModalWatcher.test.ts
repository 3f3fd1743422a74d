import { applyMiddleware, combineReducers, legacy_createStore as createStore } from 'redux';
import createSagaMiddleware from 'redux-saga';

import { apiRequest } from '@/services/restClient';
import { runWatchers } from '@/state/core/watch';
import { wait } from '@/testing/time';

import { CategoryList } from '../CategoryList/reducer';

import { FilterModalRequestAction } from './actions';
import { filterModalWatcher } from './filterModalWatcher';
import { FilterModalState } from './reducer';

jest.mock('@/services/restClient');

const PATHS = ['/public/category', '/public/product/product-conditions', '/public/product/product-shipping-status'];
const categories = [{ id: 4, name: 'Sách' }];
const productConditions = [{ id: 9, name: 'Nguyên hộp', desc: '' }];
const shippingStatus = [{ id: 2, name: 'Giao hàng' }];
const error = { status: 601 };

/** Returns a function that runs one load with the given responses in order; `error` fails that request. */
function start() {
  const sagaMiddleware = createSagaMiddleware();
  const store = createStore(combineReducers({ CategoryList, FilterModalState }), applyMiddleware(sagaMiddleware));
  sagaMiddleware.run(runWatchers, filterModalWatcher);

  return async (...responses: unknown[]) => {
    const requestedPaths: string[] = [];
    jest.mocked(apiRequest).mockImplementation(async (path): Promise<never> => {
      const dataArray = responses[requestedPaths.push(path) - 1];
      return dataArray === error ? Promise.reject(error) : ({ data: { dataArray } } as never);
    });
    store.dispatch(FilterModalRequestAction());
    await wait();
    return { requestedPaths, ...store.getState() };
  };
}

test('a failed first request stops the load and keeps the built-in conditions', async () => {
  const { requestedPaths, CategoryList, FilterModalState } = await start()(error);

  expect(requestedPaths).toEqual([PATHS[0]]);
  expect(CategoryList).toEqual({ categoryList: [], shippingStatus: [], loadingStatus: 'FAILURE', error });
  expect(FilterModalState).toMatchObject({ fetchListFilterStatus: 'FAILURE', error });
  expect(FilterModalState.filterCollection.productConditions).toHaveLength(5);
});

test('the three lists are stored together, or not at all', async () => {
  const load = start();
  const stored = {
    CategoryList: { categoryList: categories, shippingStatus },
    FilterModalState: { filterCollection: { productConditions } },
  };

  expect(await load(categories, productConditions, shippingStatus)).toMatchObject({ ...stored, requestedPaths: PATHS });
  expect(await load([], [], error)).toMatchObject(stored);

  const withoutLists = await load(categories, undefined, undefined);
  expect(withoutLists.CategoryList).toMatchObject({ shippingStatus: [], loadingStatus: 'SUCCESS' });
  expect(withoutLists.FilterModalState.filterCollection).toEqual({});
});
