/*
 * Loads the user's alert keywords and districts, and applies changes to them before the backend
 * has confirmed them. A closure made once per component keeps the confirmed record apart from the
 * edits still being sent, and gives React the two combined. Each change goes through `send`, which
 * loads the record again after a failure or when a load was running meanwhile. Keyword changes are
 * also announced as app events, with the opposite event on failure.
 */
import { useEffect, useState } from 'react';

import type { ApiError } from '@/models/ApiError';
import type { KeywordAlerts } from '@/services/keywords/keywordApis';
import {
  addKeyWordService,
  addLocalSaveKeyService,
  getAlertKeywordsService,
  removeKeyWordService,
  removeLocalSaveKeyService,
} from '@/services/keywords/keywordServices';
import { AppEvents } from '@/utils/AppEvents';
import { emitter } from '@/utils/emitter';
import { showToastEx } from '@/utils/showToastEx';
import { toastFailureOf } from '@/utils/toastFailureOf';

type Alerts = Required<KeywordAlerts>;

interface AlertsState extends Alerts {
  /**
   * Stays true once a load has succeeded, even if a later one fails.
   */
  isLoaded: boolean;
  /** Set once loading has been given up. */
  error?: ApiError;
}

/** Must be idempotent: it's also applied to a loaded record that may hold the change already. */
type Edit = (alerts: Alerts) => Partial<Alerts>;

/**
 * The waits after the first and second failed attempts; a third failure is published, so a load
 * makes at most three requests.
 */
const RETRY_DELAYS_MS = [1000, 2000];
const INITIAL_STATE: AlertsState = { keywords: [], localeIds: [], isLoaded: false };
const { WATCH_A_SEARCH_KEYWORD: WATCH, UNWATCH_A_SEARCH_KEYWORD: UNWATCH } = AppEvents;

const without = <Value>(values: Value[], value: Value) => values.filter(other => other !== value);

/**
 * Returns a failure as a patch instead of throwing it, so that `load` can publish either outcome
 * in the same way.
 */
async function fetchAlerts(): Promise<Partial<AlertsState>> {
  try {
    const { data } = await getAlertKeywordsService();
    return { keywords: data?.keywords ?? [], localeIds: data?.localeIds ?? [], isLoaded: true };
  } catch (error) {
    return { error: error as ApiError };
  }
}

/** The user's keyword alerts. A change shows at once, and is taken back if its request fails. */
export function useKeywordAlerts() {
  const [state, setState] = useState(INITIAL_STATE);
  // The initialiser runs once per component instance, which keeps the closure's variables and the
  // actions alive across renders.
  const [{ mount, ...actions }] = useState(() => createAlerts(setState));
  useEffect(mount, [mount]);
  return { ...state, ...actions };
}

function createAlerts(onChange: (state: AlertsState) => void) {
  // Holds confirmed changes and loaded records, without the edits that are still pending.
  let saved = INITIAL_STATE;
  let pendingEdits: Edit[] = [];
  /** Tells the newest load from older ones, whose answers no longer count. */
  let runningLoad: object | undefined;
  let retryTimer: ReturnType<typeof setTimeout> | undefined;
  let isMounted = false;
  /** The services whose last request failed. While there are any, the record shown may not be the backend's. */
  const failedServices = new Set<unknown>();

  const applyEdit = (state: AlertsState, edit: Edit) => ({ ...state, ...edit(state) });
  // Recomputes what is shown from the confirmed record: with ['ABC'] saved and an edit adding
  // 'ghế' pending, ['ghế', 'ABC'] is shown. Dropping a failed edit is therefore enough to undo it.
  function publish(patch?: Partial<AlertsState>) {
    saved = { ...saved, ...patch };
    onChange(pendingEdits.reduce(applyEdit, saved));
  }

  async function load(attempt = 0) {
    // A change can settle after the screen has closed, and would otherwise start a load for
    // nobody.
    if (!isMounted) {
      return;
    }
    clearTimeout(retryTimer);
    const thisLoad = (runningLoad = {});
    publish({ error: undefined });
    const outcome = await fetchAlerts();
    if (thisLoad !== runningLoad) {
      return;
    }
    runningLoad = undefined;
    // A failure that will be retried isn't published, so no error shows between attempts.
    if (outcome.error && attempt < RETRY_DELAYS_MS.length) {
      retryTimer = setTimeout(() => load(attempt + 1), RETRY_DELAYS_MS[attempt]);
    } else {
      publish(outcome);
    }
  }

  /** `onFailure` also runs after unmount. */
  async function send<Body>(service: (body: Body) => Promise<unknown>, body: Body, edit: Edit, onFailure?: () => void) {
    pendingEdits = [...pendingEdits, edit];
    publish();
    const request = service(body);
    failedServices.delete(service);
    // Another kind of change failed last time, so a new change is also an occasion to fetch the
    // record again.
    if (failedServices.size) {
      load();
    }
    try {
      await request;
      // The edit enters the saved record before it leaves the pending ones, with no publish in
      // between, so the change doesn't flicker.
      saved = applyEdit(saved, edit);
    } catch (error) {
      failedServices.add(service);
      if (isMounted) {
        showToastEx((error as ApiError).message || 'Có lỗi xảy ra, vui lòng thử lại.');
      } else {
        toastFailureOf('Lưu từ khoá', error as ApiError);
      }
      onFailure?.();
    }
    // Compares by identity: each action creates its own edit function, so equal changes in
    // progress don't remove each other.
    pendingEdits = without(pendingEdits, edit);
    publish();
    // A running load may have read the record before this change.
    if (failedServices.size || runningLoad) {
      load();
    }
  }

  return {
    mount() {
      isMounted = true;
      load();
      return () => {
        isMounted = false;
        clearTimeout(retryTimer);
      };
    },
    reload: () => load(),
    addKeyword(keyword: string) {
      // Removing the keyword before putting it in front makes a second application harmless:
      // adding 'b' to ['a', 'b'] gives ['b', 'a'] both times.
      const edit: Edit = ({ keywords }) => ({ keywords: [keyword, ...without(keywords, keyword)] });
      // `send` runs up to its first await before returning, so the change is published first and
      // WATCH is emitted before any UNWATCH from a failure.
      send(addKeyWordService, { keyword }, edit, () => emitter.emit(UNWATCH, { keyword }));
      emitter.emit(WATCH, { keyword });
    },
    removeKeyword(keyword: string) {
      const edit: Edit = ({ keywords }) => ({ keywords: without(keywords, keyword) });
      send(removeKeyWordService, { keyword }, edit, () => emitter.emit(WATCH, { keyword }));
      emitter.emit(UNWATCH, { keyword });
    },
    addLocale: (localeId: number) =>
      send(addLocalSaveKeyService, { localeId }, ({ localeIds }) => ({
        localeIds: [...without(localeIds, localeId), localeId],
      })),
    removeLocale: (localeId: number) =>
      send(removeLocalSaveKeyService, { localeId }, ({ localeIds }) => ({ localeIds: without(localeIds, localeId) })),
  };
}
