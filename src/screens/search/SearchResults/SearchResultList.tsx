/*
 * Lists the found items below an alert banner, with views for loading, for no results and for the
 * next page. The paged source supplies the items and the paging calls; this component chooses
 * which call reaching the end makes, and scrolls up when a new first page is being loaded. Pressed
 * products go to the product flow.
 */
import { useEffect, useRef } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { EmptyList, Loading } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { FeedBlockList, type FeedBlockListRef } from '@/components/feed/FeedBlockList';
import type { PagedSource } from '@/components/lists/PagedList';
import { openProduct } from '@/flows/product/openProduct';
import type { FeedBlock, FeedEntry } from '@/models/FeedBlock';
import type { Locale } from '@/models/Locale';
import { invisible } from '@/platform/styles/hiding';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';

import { KeywordAlertBanner } from './KeywordAlertBanner';

interface SearchResultListProps {
  /**
   * `params.search` belongs to the results themselves and can differ from the `keyword` prop. The
   * empty view names the former, the banner the latter.
   */
  results: PagedSource<FeedBlock> & { params?: { search?: string } };
  keyword?: string;
  locale?: Locale;
  isHidden: boolean;
  onRefresh: () => void;
}

function openItem({ type, data }: FeedEntry): void {
  // An entry with a type is not treated as a product: pressing it here neither logs nor opens
  // anything.
  if (!type) {
    logEvent({ name: 'click_product_on_search_results' });
    openProduct(data.id, data);
  }
}

export function SearchResultList({ results, keyword, locale, isHidden, onRefresh }: SearchResultListProps) {
  const { bottom } = useSafeAreaInsets();
  const list = useRef<FeedBlockListRef>(null);
  const { firstLoading, params } = results;

  // Acts when loading starts, not when it ends, so new results don't appear at the old scroll
  // position.
  useEffect(() => {
    if (firstLoading) {
      list.current?.newsFeedScrollToTop();
    }
  }, [firstLoading]);

  // Once the user has dismissed a failed page, scrolling on asks for it again.
  const loadMore = isHidden || !results.list.length ? results.loadMore : results.retry;

  // `isHidden` changes the style alone, so the list stays mounted with its items. The bottom inset
  // is added to the padding to keep the last items clear of the screen's edge.
  return (
    <FeedBlockList
      ref={list}
      feeds={results}
      isVerifiedLocale={locale?.isVerified}
      onEndReached={loadMore}
      onFeedPress={openItem}
      listProps={{
        ListHeaderComponent: keyword ? <KeywordAlertBanner keyword={keyword} /> : null,
        loadingView: firstLoading ? <Loading /> : null,
        emptyView: <NoResults keyword={params?.search} localeName={locale?.shortName} />,
        loadingMoreView: (
          <ActivityIndicator
            accessible
            accessibilityLabel="Đang tải"
            color={AppColors.primary_green}
            style={styles.footer}
          />
        ),
        onRefresh,
        keyboardShouldPersistTaps: 'handled',
        style: isHidden && invisible,
        contentContainerStyle: [styles.content, { paddingBottom: AppSpaces.S8 + bottom }],
      }}
    />
  );
}

/**
 * Without a keyword there is nothing to quote, so the message stays general; otherwise it names
 * the keyword and the district.
 */
function NoResults({ keyword, localeName }: { keyword?: string; localeName?: string }) {
  if (!keyword) {
    return <EmptyList title="KHÔNG CÓ MẶT HÀNG" />;
  }
  const message = (
    <Text style={styles.message}>
      Không tìm thấy <Text style={styles.bold}>{keyword}</Text> trong <Text style={styles.bold}>{localeName}</Text>
    </Text>
  );
  return <EmptyList title="Không có mặt hàng bạn tìm kiếm" message={message} />;
}

const styles = StyleSheet.create({
  content: { paddingTop: AppSpaces.S8 },
  footer: { height: 60 },
  message: { alignSelf: 'stretch', fontSize: FSize.S12, marginTop: AppSpaces.S4, textAlign: 'center' },
  bold: { fontSize: FSize.S12, fontWeight: '700' },
});
