import { call, put } from 'typed-redux-saga';

import { markAsSoldProduct2Service } from '@/services/product/productServices';
import { cancelOnUserChange } from '@/state/core/cancelOnUserChange';
import { latest } from '@/state/core/watch';

import { MarkAsSoldFailureAction, MarkAsSoldRequestAction, MarkAsSoldSuccessAction } from './actions';

// No screen dispatches this.
export const MarkAsSoldRequestWatcher = [
  latest(
    MarkAsSoldRequestAction,
    cancelOnUserChange(function* ({ payload }) {
      try {
        yield* call(markAsSoldProduct2Service, payload);
        yield* put(MarkAsSoldSuccessAction());
      } catch (error) {
        yield* put(MarkAsSoldFailureAction({ message: (error as Error).message ?? '' }));
      }
    }),
  ),
];
