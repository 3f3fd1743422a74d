import type { ReactElement } from 'react';
import { type RefreshControlProps, StyleSheet, View } from 'react-native';

import { Loading } from '@/components/feedback/Loading';
import { ShowError } from '@/components/feedback/ShowError';
import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';
import type { VirtualListProps, VirtualListRef } from '@/platform/list/types';
import { VirtualList } from '@/platform/list/VirtualList';
import { RefreshControl } from '@/platform/refresh/RefreshControl';
import { AppTheme } from '@/theme/colors';

import { LoadMoreError } from './LoadMoreError';
import { LoadMoreSpinner } from './LoadMoreSpinner';

/** What `usePagedList` returns. A list kept in the store puts it together from its slice. */
export interface PagedSource<Row> {
  list: Row[];
  keyOf: (row: Row) => string | number;
  status?: RequestStatus;
  error?: ApiError;
  firstLoading?: boolean;
  refreshing?: boolean;
  refresh: () => void;
  loadMore: () => void;
  retry: () => void;
}

export type PagedListRef = VirtualListRef;

/** Each view has a default, and `null` shows nothing. `ListFooterComponent` replaces both views under the rows. */
export interface PagedListProps<Row> extends Omit<
  VirtualListProps<Row>,
  'rows' | 'keyOf' | 'estimatedRowHeight' | 'refreshControl'
> {
  source: PagedSource<Row>;
  estimatedRowHeight?: number;
  loadingView?: ReactElement | null;
  emptyView?: ReactElement | null;
  errorView?: ReactElement | null;
  loadingMoreView?: ReactElement | null;
  loadMoreErrorView?: ReactElement | null;
  /** Replaces the source's `refresh`, for a screen that reloads more than its list. */
  onRefresh?: () => void;
  /** `null` turns pull to refresh off. */
  refreshControlProps?: Partial<RefreshControlProps> | null;
}

const { primary } = AppTheme.colors;

/** The view of a paged list: its rows, pull to refresh, the next page, and the loading, empty and error states. */
export function PagedList<Row>({
  source,
  onRefresh = source.refresh,
  onEndReached = source.loadMore,
  loadingView = source.refreshing ? null : <Loading />,
  emptyView = null,
  errorView = <ShowError error={source.error} buttonText="Tải lại" onPress={() => onRefresh()} />,
  loadingMoreView = <LoadMoreSpinner />,
  loadMoreErrorView = <LoadMoreError title="Xảy ra lỗi!" onLoadMore={source.retry} />,
  refreshControlProps,
  estimatedRowHeight = 72,
  contentContainerStyle,
  ...listProps
}: PagedListProps<Row>) {
  const { list, keyOf, status = 'REQUEST', firstLoading, refreshing = false } = source;
  const emptyByStatus = { REQUEST: loadingView, SUCCESS: emptyView, FAILURE: errorView };
  const footerByStatus = { REQUEST: loadingMoreView, SUCCESS: null, FAILURE: loadMoreErrorView };
  const footer = firstLoading || refreshing ? <View style={styles.reloadingFooter} /> : footerByStatus[status];

  return (
    <VirtualList
      ListEmptyComponent={emptyByStatus[status]}
      ListFooterComponent={list.length ? footer : null}
      showsVerticalScrollIndicator={false}
      {...listProps}
      rows={list}
      keyOf={keyOf}
      estimatedRowHeight={estimatedRowHeight}
      contentContainerStyle={[!list.length && styles.emptyContent, contentContainerStyle]}
      onEndReached={() => onEndReached()}
      refreshControl={
        refreshControlProps === null ? undefined : (
          <RefreshControl
            refreshing={refreshing}
            onRefresh={() => onRefresh()}
            colors={[primary]}
            tintColor={primary}
            {...refreshControlProps}
          />
        )
      }
    />
  );
}

// FlatList reports its end once per content height, so every response must change that height, even a short page or
// the same rows again.
const styles = StyleSheet.create({ emptyContent: { flexGrow: 1 }, reloadingFooter: { height: 1 } });
