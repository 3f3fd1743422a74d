/*
 * Lists the user's feedback page by page from the store and keeps track of which rows are open.
 * Opening the screen loads the first page, and scrolling asks for the next from the stored offset.
 * A press on a row toggles it and marks it as read if it wasn't; leaving the screen asks for the
 * unread number again, since reading rows may have changed it.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { EmptyList, Header as CommonHeader } from '@/components/CommonComponents';
import { Page } from '@/components/layout/Page';
import { PagedList, type PagedListRef } from '@/components/lists/PagedList';
import { ErrorPopup } from '@/components/Popup/ErrorPopup';
import { useLater } from '@/hooks/timing/useLater';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import type { FeedbackLogItem } from '@/services/feedback/feedbackApis';
import { FeedbackUnreadNumberRequestAction } from '@/state/MyProfile/actions';
import { userAvatarSelector } from '@/state/selectors';
import {
  FeedbackGetLogFirstLoadAction,
  FeedbackGetLogRequestAction,
  FeedbackMarkReadRequestAction,
} from '@/state/SendFeedback/actions';
import type { RootState } from '@/state/store';

import { EXPANSION_MS, FeedbackLogItemView } from './FeedbackLogItemView';

/**
 * Lives outside the component so that the list gets the same function on each render.
 */
const keyOf = ({ id }: FeedbackLogItem) => id;

/** The user's messages to the operator, with the answers. */
export function FeedbackHistory() {
  const dispatch = useDispatch();
  const later = useLater();
  const listRef = useRef<PagedListRef>(null);
  // Holds ids rather than rows, so a row stays open when a refresh replaces its object. Several
  // can be open at once.
  const [expandedIds, setExpandedIds] = useState<number[]>([]);
  const avatar = useSelector(userAvatarSelector.selector, userAvatarSelector.equalityFn);
  const {
    feedbackHistoryList: list,
    feedbackLogPageable: pageable,
    feedbackLogRequestStatus: status,
    feedbackLogRequestError: error,
    feedbackLogFirstLoading: isFirstLoading,
  } = useSelector(({ SendFeedback }: RootState) => SendFeedback);

  // Also the list's pull-to-refresh. The first-load action goes before the request for offset 0.
  const load = useCallback(() => {
    dispatch(FeedbackGetLogFirstLoadAction());
    dispatch(FeedbackGetLogRequestAction(0));
  }, [dispatch]);

  // `load` depends only on `dispatch`, so this runs on opening and its cleanup on leaving, not on
  // each render.
  useEffect(() => {
    load();
    return () => void dispatch(FeedbackUnreadNumberRequestAction());
  }, [load, dispatch]);

  // Does nothing while a request is running or after the last page, so reaching the end repeatedly
  // doesn't ask for the same page twice. It doubles as the retry: after a failure the status is no
  // longer 'REQUEST'.
  function loadMore() {
    if (status !== 'REQUEST' && !pageable.last) {
      dispatch(FeedbackGetLogRequestAction(pageable.offset));
    }
  }

  // A row that already has a read time is not reported again.
  const toggle = useLatestCallback((row: FeedbackLogItem) => {
    if (!row.userReadFeedbackAt) {
      dispatch(FeedbackMarkReadRequestAction(row.id));
    }
    // The state before this press. Only opening the last row scrolls, because its new content
    // would appear below the visible end; the scroll waits for the length of the opening
    // animation.
    const isExpanded = expandedIds.includes(row.id);
    setExpandedIds(isExpanded ? expandedIds.filter(id => id !== row.id) : [...expandedIds, row.id]);
    if (!isExpanded && row.id === list.at(-1)?.id) {
      later(() => listRef.current?.scrollToEnd(), EXPANSION_MS);
    }
  });

  // Rows get a plain `isLast` instead of this id, so when a page is added only rows whose flag
  // changes see a different value.
  const lastId = list.at(-1)?.id;
  // Must depend on `expandedIds`: a new function is what tells the list that its rows look
  // different although the data is the same.
  const renderRow = useCallback(
    (row: FeedbackLogItem) => (
      <FeedbackLogItemView
        row={row}
        avatar={avatar}
        isExpanded={expandedIds.includes(row.id)}
        isLast={row.id === lastId}
        onPress={toggle}
      />
    ),
    [avatar, expandedIds, lastId, toggle],
  );

  // The popup gets the error only if it has a message, while the list gets the error in any case.
  return (
    <Page>
      <CommonHeader isShadow title="Phản hồi của bạn" />
      <PagedList
        ref={listRef}
        source={{
          list,
          keyOf,
          status,
          error,
          refreshing: isFirstLoading,
          refresh: load,
          loadMore,
          retry: loadMore,
        }}
        renderRow={renderRow}
        loadingView={null}
        emptyView={<EmptyList title="DANH SÁCH TRỐNG" message="Không có phản hồi nào" />}
      />
      <ErrorPopup error={error?.message ? error : undefined} rows={list} />
    </Page>
  );
}
