import { call, put, race, take } from 'typed-redux-saga';

import { cancelOnUserChange } from '../core/cancelOnUserChange';
import { latest } from '../core/watch';

import type { PagedListDefinition } from './createPagedList';

/** Loads the pages of a user's list in the store. A newer request, or one of `cancelledBy`, drops a page in flight. */
export function watchPages<Row, Filter extends object, Data>(
  list: PagedListDefinition<Row, Filter, Data>,
  cancelledBy: { type: string }[] = [],
) {
  function* loadPage({ payload }: ReturnType<typeof list.ListRequestAction>) {
    const [outcome] = yield* race([call(() => list.fetchPage(payload)), take(cancelledBy.map(({ type }) => type))]);
    if (outcome) {
      yield* put(outcome);
    }
  }
  return latest(list.ListRequestAction, cancelOnUserChange(loadPage));
}
