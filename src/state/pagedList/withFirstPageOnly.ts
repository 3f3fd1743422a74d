import type { PagedListState } from './createPagedList';

/** What is worth persisting of a list that loads its first page again anyway, which drops the later ones. */
export function withFirstPageOnly<State extends Pick<PagedListState<unknown>, 'list' | 'pageable' | 'duplicates'>>(
  state: State,
): State {
  const { limit } = state.pageable;
  if (state.list.length <= limit) {
    return state;
  }
  return { ...state, list: state.list.slice(0, limit), pageable: { limit, offset: limit, last: false }, duplicates: 0 };
}
