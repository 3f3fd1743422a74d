/*
 * Draws district search results as a paged list, and offers a ready-made row for one district.
 * `LocaleList` hands the object from `useLocaleSearch` to `PagedList` as its source and leaves the
 * look of each row to `renderRow`. `LocaleRow` keeps no state: saving and disabled states come in
 * as props, and a press goes out through `onSelect`.
 */
import type { ReactElement } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError, TouchableDebounce } from '@/components/CommonComponents';
import { Row, Spinner, Text } from '@/components/DesignKit';
import { listRow } from '@/components/lists/listRow';
import { PagedList } from '@/components/lists/PagedList';
import type { Locale } from '@/models/Locale';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import type { LocaleSearch } from './useLocaleSearch';

interface LocaleListProps {
  search: LocaleSearch;
  heading: string;
  emptyTitle: string;
  /** Hides the spinners while there are rows. */
  isQuiet?: boolean;
  renderRow: (locale: Locale) => ReactElement;
}

/** District search results. */
export function LocaleList({ search, heading, emptyTitle, isQuiet, renderRow }: LocaleListProps) {
  // Serves as both the first-load view and the next-page footer. Its style fixes the height that
  // the failed-page placeholder shares.
  const spinner = <Spinner style={styles.spinner} />;
  // True while a first page loads with rows still on screen, which puts a small spinner in the
  // header. With 0 rows it is false, and `loadingView` does the job.
  const isSearchingAgain = search.firstLoading && search.list.length > 0;

  // The error view's button runs `search.search`, which loads at once instead of waiting for the
  // debounce.
  return (
    <PagedList
      source={search}
      renderRow={renderRow}
      estimatedRowHeight={AppSpaces.S56}
      ListHeaderComponent={
        <Row style={styles.top}>
          <Text accessibilityRole="header" style={styles.heading}>
            {heading}
          </Text>
          {isSearchingAgain && !isQuiet && <Spinner />}
        </Row>
      }
      loadingView={spinner}
      emptyView={
        <EmptyList emptyImage={ImagesPNG.hands_point} message="Hãy thử tìm tên khác xem sao." title={emptyTitle} />
      }
      errorView={<ShowError error={search.error} onPress={search.search} />}
      loadingMoreView={isQuiet ? null : spinner}
      // As high as the spinner: a change of height would report the end again, and retry in a loop.
      loadMoreErrorView={isQuiet ? null : <View style={styles.spinner} />}
      refreshControlProps={null}
      contentContainerStyle={styles.content}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
    />
  );
}

interface LocaleRowProps {
  locale: Locale;
  onSelect: (locale: Locale) => void;
  disabled?: boolean;
  /**
   * Adds a spinner and marks the row busy, but doesn't block presses; that takes `disabled`.
   */
  isSaving?: boolean;
  /** The color of the "Đã đề xuất" label. */
  requestedColor?: string;
  style?: StyleProp<ViewStyle>;
}

export function LocaleRow({ locale, onSelect, disabled, isSaving, requestedColor, style }: LocaleRowProps) {
  const { shortName, isOpened, isRequested } = locale;
  if (!shortName) {
    return null;
  }
  // `requestedColor` counts only for a requested district; otherwise the label is green. The label
  // itself needs `isOpened` to be exactly `false`, so a district with an undefined state shows
  // none.
  const color = (isRequested && requestedColor) || AppColors.primary_green;
  return (
    <TouchableDebounce
      aria-busy={isSaving || undefined}
      disabled={disabled}
      onPress={() => onSelect(locale)}
      style={[styles.row, style]}
    >
      <Text style={styles.name}>{shortName}</Text>
      {isOpened === false && (
        <Text style={[styles.closed, { color }]}>{isRequested ? 'Đã đề xuất' : 'Chưa hoạt động'}</Text>
      )}
      {isSaving && <Spinner />}
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: AppSpaces.S24, paddingHorizontal: AppSpaces.S16 },
  top: { justifyContent: 'space-between', paddingBottom: AppSpaces.S8, paddingTop: AppSpaces.S16 },
  heading: { fontSize: FSize.S16, fontWeight: '700' },
  row: {
    ...listRow,
    minHeight: AppSpaces.S56,
  },
  name: { flex: 1 },
  closed: { fontSize: FSize.S12, fontWeight: '600' },
  spinner: { height: 68 },
});
