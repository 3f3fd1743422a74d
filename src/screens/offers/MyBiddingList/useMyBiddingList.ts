/*
 * Loads the user's auctions as a paged list and keeps them fresh by polling. Each settled page
 * request schedules a full reload, while a return to the foreground first asks for the changes
 * alone and merges them. Both paths go through schedule and dropPending, which share one ref, so a
 * newer step cancels an older one.
 */
import { useEffect, useRef } from 'react';
import { AppState, LayoutAnimation } from 'react-native';

import { useAppStateChanged } from '@/hooks/lifecycle/useAppStateChanged';
import { useAppEvent } from '@/hooks/navigation/useAppEvent';
import { usePagedList } from '@/hooks/requests/usePagedList';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { BiddingCartItem } from '@/services/bidding/biddingApis';
import { getBiddingCartFromService, getMyBiddingListService } from '@/services/bidding/biddingServices';
import { checked } from '@/services/checked';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { actionTypes } from '@/utils/actionTypes';
import { AppEvents } from '@/utils/AppEvents';

const POLL_MS = 30_000;
const RESUME_DELAY_MS = 300;

const MyBiddingListType = actionTypes('@MyBiddingList/', [
  'ON_FIRST_LOADING',
  'MY_BIDDING_LIST_REQUEST',
  'MY_BIDDING_LIST_SUCCESS',
  'MY_BIDDING_LIST_FAILURE',
  'MY_BIDDING_LIST_REFRESH',
]);

const myBiddingList = createPagedList<BiddingCartItem>({
  types: {
    ON_FIRST_LOADING: MyBiddingListType.ON_FIRST_LOADING,
    LIST_REQUEST: MyBiddingListType.MY_BIDDING_LIST_REQUEST,
    LIST_SUCCESS: MyBiddingListType.MY_BIDDING_LIST_SUCCESS,
    LIST_FAILURE: MyBiddingListType.MY_BIDDING_LIST_FAILURE,
    LIST_REFRESH: MyBiddingListType.MY_BIDDING_LIST_REFRESH,
  },
  limit: 20,
  // Rows are identified by auction id, the same field by which loadChanges merges.
  keyOf: ({ id }) => id,
  service: checked(getMyBiddingListService),
});

/** The user's auctions, kept current while the app is in the foreground. */
export function useMyBiddingList() {
  const auctions = usePagedList(myBiddingList, {});
  const { list, status, params, reload, editRows, updateRow } = auctions;

  // One step is pending at a time, a timer or a request for changes. Each new one drops the one before.
  const pending = useRef<{ timer?: ReturnType<typeof setTimeout> }>({});
  // Besides clearing the timer, this puts a new object in the ref. A request keeps that object as
  // its token, and a later drop makes the token stale.
  const dropPending = useLatestCallback(() => {
    clearTimeout(pending.current.timer);
    return (pending.current = {});
  });
  // In the background or inactive state the old step is dropped and no new one starts; the return
  // to active sets things going again.
  function schedule(step: () => void, delayMs = POLL_MS) {
    dropPending();
    if (AppState.currentState !== 'background' && AppState.currentState !== 'inactive') {
      pending.current.timer = setTimeout(step, delayMs);
    }
  }

  // With rows [1, 2] and a change to 2, the merge gives [2, 1]: changed rows go first and their
  // old copies are removed. A failed request leaves the rows alone and is retried after 30
  // seconds, while an answer, even an empty one, is followed by a reload after the same delay.
  const catchUp = useLatestCallback(async function loadChanges(): Promise<void> {
    if (!list.length) {
      return reload();
    }
    const request = dropPending();
    const answer = await checked(getBiddingCartFromService)(list[0]?.updatedAt).catch(() => undefined);
    // The answer is ignored if anything was scheduled or dropped while it was under way.
    if (request !== pending.current) {
      return;
    }
    if (answer) {
      const changed = answer.dataArray ?? [];
      LayoutAnimation.configureNext(LayoutAnimation.Presets.linear);
      editRows(rows => [...changed, ...rows.filter(row => !changed.some(({ id }) => id === row.id))]);
    }
    schedule(answer ? reload : loadChanges);
  });

  const onPageAnswered = useEffectEvent(() => schedule(reload));
  // The cleanup runs on unmount and whenever the status or parameters change, so a timer does not
  // outlive the state that set it.
  useEffect(() => {
    if (status && status !== 'REQUEST') {
      onPageAnswered();
    }
    return () => void dropPending();
  }, [status, params, dropPending]);

  useAppStateChanged(({ current }) => (current === 'active' ? schedule(catchUp, RESUME_DELAY_MS) : dropPending()));

  useAppEvent(AppEvents.UPDATE_IS_WATCHED_STATUS, ({ id, isWatched }) =>
    updateRow(Number(id), row => ({ ...row, isWatched })),
  );

  return auctions;
}
