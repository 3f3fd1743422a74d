/*
 * Chooses what follows the last row of the feed: a keyword prompt at its end, a spinner while a
 * page loads, or an error with a retry.
 */
import { StyleSheet, View } from 'react-native';

import { LostConnection } from '@/components/feedback/LostConnection';
import { LoadMoreError } from '@/components/lists/LoadMoreError';
import { LoadMoreSpinner } from '@/components/lists/LoadMoreSpinner';
import type { ApiError } from '@/models/ApiError';
import type { RequestStatus } from '@/models/RequestStatus';

import { BOTTOM_MARGIN } from '../bottomSpacing';

import { SaveKeywordPrompt } from './SaveKeywordPrompt';

interface FeedListFooterProps {
  refreshing: boolean;
  status?: RequestStatus;
  error?: ApiError;
  listLength?: number;
  last: boolean;
  onLoadMore: () => void;
  onRefresh: () => void;
}

export function FeedListFooter(props: FeedListFooterProps) {
  const { refreshing, status, error, listLength = 0, last, onLoadMore, onRefresh } = props;
  // An empty feed gets no prompt here, because the list's empty view brings its own.
  if (status === 'SUCCESS') {
    return listLength > 0 && last && <SaveKeywordPrompt />;
  }
  // The skeleton or refresh control already shows progress, so a second spinner is avoided.
  if (refreshing) {
    return null;
  }
  // With rows present, a failure offers to load the failed page again; without rows, it offers a
  // full refresh.
  return (
    <View style={styles.footer}>
      {status === 'FAILURE' &&
        (listLength > 0 ? (
          <LoadMoreError onLoadMore={onLoadMore} />
        ) : (
          <LostConnection error={error} onReload={onRefresh} />
        ))}
      {status === 'REQUEST' && <LoadMoreSpinner />}
    </View>
  );
}

const styles = StyleSheet.create({ footer: { marginBottom: BOTTOM_MARGIN } });
