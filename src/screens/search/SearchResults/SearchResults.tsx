/*
 * Shows the products that match a keyword and a filter, and covers them with suggestions while the
 * user types. useSearchState turns the route parameters into keyword and filter, and a change of
 * filter loads the first page through getRequestParams. A new keyword is not set here: it replaces
 * the route parameters, which come back through useSearchState as a new visit. The filter modal
 * and the chips set the filter directly and so load without navigating.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { hasHiddenReason } from '@/components/feedback/hasHiddenReason';
import { Page } from '@/components/layout/Page';
import { Popup } from '@/components/Popup/Popup';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useParams } from '@/hooks/navigation/useParams';
import { useStackNavigation } from '@/hooks/navigation/useStackNavigation';
import { usePagedList } from '@/hooks/requests/usePagedList';
import type { ApiError } from '@/models/ApiError';
import type { ProductFilter } from '@/models/ProductFilter';
import type { SearchResultsParams } from '@/models/routes/search';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { NavigationServices } from '@/utils/NavigationServices';

import { CategoryPromotionStrip } from './CategoryPromotionStrip';
import { FilterButton } from './FilterButton';
import { FilterChipRow } from './FilterChipRow';
import { filterFromModal, isFilterActive } from './searchFilter';
import { SearchHeader } from './SearchHeader';
import { getRequestParams, searchResultList } from './searchRequest';
import { SearchResultList } from './SearchResultList';
import { useSearchState } from './useSearchState';

/**
 * One shared object, because the effect below compares the filter by identity; a fresh {} in each
 * render would run it every time.
 */
const NO_FILTER: ProductFilter = {};

export function SearchResults() {
  const params = useParams<'SearchResults'>();
  const navigation = useStackNavigation();
  const isReady = useIsSettled();
  const locale = useCurrentLocale();
  const search = useSearchState(params);
  const { keyword, filter = NO_FILTER, isTyping } = search;
  const results = usePagedList(searchResultList);
  // Holds the error object itself, not a flag, so a later failure with a new object opens the
  // popup again.
  const [dismissedError, setDismissedError] = useState<ApiError>();
  // Without results the list shows an error view, which says the same of most failures.
  const needsPopup = results.list.length > 0 || hasHiddenReason(results.error);
  const errorMessage = needsPopup && results.error !== dismissedError ? results.error?.message : undefined;

  // Shared by load and refresh, so both send the same query. The check reads search.filter because
  // filter falls back to NO_FILTER and would let a request go out before there is anything to
  // search for.
  const startWith = (firstPage: typeof results.load) => {
    if (search.filter) {
      firstPage(getRequestParams({ searchFilters: filter, keywords: keyword, lat: locale?.lat, lng: locale?.lng }));
    }
  };
  const load = useEffectEvent(() => startWith(results.load));
  // Searched parameters build a new filter object, so a new keyword with equal filter values still
  // loads again. The keyword is no dependency: clearing it in endTyping sends no request.
  useEffect(() => load(), [filter]);

  // comeFrom 'SEARCH' makes filterFromParams carry the present filter into the next search. It
  // follows the spread, so newSearch cannot override it.
  const searchAgain = (newSearch: SearchResultsParams) =>
    navigation.replace('SearchResults', { ...newSearch, comeFrom: 'SEARCH', NewsfeedFilterParam: filter });

  const openFilter = () =>
    NavigationServices.navigate('FilterAdvancedModal', {
      // Before the first search the filter is empty, but the modal shows a distance.
      filterInit: { distance: search.radiusKm, ...filter },
      onAcceptFilterCallback: result => {
        Keyboard.dismiss();
        search.setFilter(filterFromModal(result));
      },
    });

  return (
    <Page reachesBottom>
      <SearchHeader
        key={search.visit}
        isReady={isReady}
        opensForTyping={params.comeFrom === 'HOME_SEARCH'}
        isTyping={isTyping}
        keyword={keyword}
        placeholder={filter.category?.id ? `Tìm trong ${filter.category.name}` : 'Tìm kiếm mặt hàng'}
        filterButton={<FilterButton isActive={isFilterActive(filter, search.radiusKm)} onPress={openFilter} />}
        onStartTyping={search.startTyping}
        onEndTyping={search.endTyping}
        onSearch={searchAgain}
      />
      {isReady && (
        <View aria-hidden={isTyping} collapsable={false} style={styles.content}>
          {!isTyping && !!filter.category?.id && <CategoryPromotionStrip cateId={filter.category.id} />}
          <FilterChipRow filter={filter} isEmpty={isTyping} onChange={search.changeFilter} />
          <SearchResultList
            results={results}
            keyword={keyword}
            locale={locale}
            isHidden={!!errorMessage}
            onRefresh={() => startWith(results.refresh)}
          />
        </View>
      )}
      {!!errorMessage && (
        <Popup
          title="Có lỗi xảy ra"
          messenger={errorMessage}
          typeMessenger="ERROR"
          onCancel={() => setDismissedError(results.error)}
          style={styles.popup}
        />
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1 },
  // Above the suggestion pane.
  popup: { zIndex: 2 },
});
