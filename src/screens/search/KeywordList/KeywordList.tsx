/*
 * Shows saved keywords page by page and drops a row once the server has confirmed its removal. A
 * paged list defined at module level supplies the rows, the loading status and load errors, while
 * each row sends its own removal request and reports the outcome here. The two kinds of failure
 * have separate popups.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { EmptyList, Header as CommonHeader } from '@/components/CommonComponents';
import { Page } from '@/components/layout/Page';
import { PagedList } from '@/components/lists/PagedList';
import { ErrorPopup } from '@/components/Popup/ErrorPopup';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ApiError } from '@/models/ApiError';
import type { SavedKeyword } from '@/services/keywords/keywordApis';
import { getKeywordsService } from '@/services/keywords/keywordServices';
import { createPagedList } from '@/state/pagedList/createPagedList';
import { KeywordListTypes } from '@/state/SearchKey/actions';
import { AppSpaces } from '@/theme/sizes';

import { KeywordSavedItem } from './KeywordSavedItem';

/**
 * Defined outside the component so that each render passes the same list to the hook.
 */
const keywordList = createPagedList<SavedKeyword>({
  types: {
    ON_FIRST_LOADING: '@@KeywordList/ON_FIRST_LOADING',
    LIST_REFRESH: '@@KeywordList/KEYWORD_LIST_REFRESH',
    LIST_REQUEST: KeywordListTypes.KEYWORD_LIST_REQUEST,
    LIST_SUCCESS: KeywordListTypes.KEYWORD_LIST_SUCCESS,
    LIST_FAILURE: KeywordListTypes.KEYWORD_LIST_FAILTURE,
  },
  limit: 10,
  // The id identifies a row, so keywords with equal text remain separate rows.
  keyOf: ({ id }) => id,
  service: ({ offset }) => getKeywordsService(offset),
});

/** The user's saved keywords. Only links, push messages and promotions open it. */
export function KeywordList() {
  const { bottom } = useSafeAreaInsets();
  const keywords = usePagedList(keywordList, {});
  const { editRows, status } = keywords;
  // Kept apart from the list's own error, so a refused removal leaves the loaded rows and the load
  // status alone.
  const [removalError, setRemovalError] = useState<ApiError>();

  // Stays the same function while editRows does, so other renders don't give the list a new row
  // renderer. The removal filters the rows handed to the updater rather than a captured list, so
  // it doesn't bring back a row that another removal has just taken out.
  const renderRow = useCallback(
    (saved: SavedKeyword) => (
      <KeywordSavedItem
        saved={saved}
        onRemoved={id => editRows(rows => rows.filter(row => row.id !== id))}
        onFailure={setRemovalError}
      />
    ),
    [editRows],
  );

  return (
    <Page reachesBottom>
      <CommonHeader title="Danh sách từ khóa" styleContainer={styles.header} />
      <PagedList
        source={keywords}
        renderRow={renderRow}
        contentContainerStyle={{ paddingBottom: AppSpaces.S64 + bottom }}
        refreshControlProps={{ refreshing: status === 'REQUEST' }}
        loadingView={null}
        emptyView={<EmptyList title="DANH SÁCH TRỐNG" message="Không có từ khoá nào được lưu" />}
      />
      <ErrorPopup error={keywords.error} rows={keywords.list} />
      <ErrorPopup error={removalError} />
    </Page>
  );
}

const styles = StyleSheet.create({
  header: { height: AppSpaces.S48 },
});
