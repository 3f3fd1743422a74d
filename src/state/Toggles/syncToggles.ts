import { sessionIdSelector } from '../selectors';
import { store } from '../store';

import { SetTogglesAction, type ToggleKind, type ValuesById } from './actions';

/**
 * Runs a request whose response reports toggle values, and stores them over the older ones. A value that changed while
 * the request was in flight is newer than the response, so it stays.
 */
export async function syncToggles<Kind extends ToggleKind, Response>(
  kind: Kind,
  request: () => Promise<Response>,
  valuesOf: (response: Response, stored: ValuesById<Kind>) => ValuesById<Kind>,
): Promise<Response> {
  const before = store.getState();
  const response = await request();
  const after = store.getState();
  if (sessionIdSelector.selector(before) === sessionIdSelector.selector(after)) {
    const fresh = Object.entries(valuesOf(response, after.Toggles[kind] as ValuesById<Kind>)).filter(
      ([id]) => before.Toggles[kind][Number(id)] === after.Toggles[kind][Number(id)],
    );
    store.dispatch(SetTogglesAction({ kind, values: Object.fromEntries(fresh) }));
  }
  return response;
}
