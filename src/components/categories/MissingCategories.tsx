/*
 * Requests the categories again when mounted, then shows a spinner, an error or an empty list
 * according to the request's status in the store. The last two offer a press that sends the same
 * request.
 */
import { useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { EmptyList } from '@/components/feedback/EmptyList';
import { Loading } from '@/components/feedback/Loading';
import { ShowError } from '@/components/feedback/ShowError';
import type { ApiError } from '@/models/ApiError';
import { FilterModalRequestAction } from '@/state/FilterModalState/actions';
import type { RootState } from '@/state/store';

/** Categories load once at launch; this retries when that failed and none are cached. */
export function MissingCategories() {
  const dispatch = useDispatch();
  const { fetchListFilterStatus: status, error } = useSelector((state: RootState) => state.FilterModalState);
  const load = () => dispatch(FilterModalRequestAction());
  // `void` makes the effect return undefined, because React would take a returned value for a
  // cleanup function.
  useLayoutEffect(() => void dispatch(FilterModalRequestAction()), [dispatch]);

  if (status === 'FAILURE') {
    return <ShowError error={error as ApiError} onPress={load} />;
  }
  // Success still means an empty list here, as `CategoryGrid` replaces this component once
  // categories exist. Any other status counts as loading.
  return status === 'SUCCESS' ? <EmptyList onPress={load} /> : <Loading />;
}
