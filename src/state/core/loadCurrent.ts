import { shallowEqual } from 'react-redux';
import { call, select } from 'typed-redux-saga';

import type { RootState } from '@/state/store';

/**
 * Calls a service whose response replaces these parts of the state. If one has changed meanwhile, it calls again, since
 * the response may be older than the change.
 */
export function* loadCurrent<Response>(service: () => Promise<Response>, replaced: (state: RootState) => unknown[]) {
  for (;;) {
    const before = yield* select(replaced);
    const response = yield* call(service);
    if (shallowEqual(before, yield* select(replaced))) {
      return response;
    }
  }
}
