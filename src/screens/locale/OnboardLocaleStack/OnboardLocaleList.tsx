import { useEffect, useEffectEvent, useState } from 'react';
import { FlatList, StyleSheet } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList, ShowError, TouchableDebounce } from '@/components/CommonComponents';
import { Row, Spinner, Text } from '@/components/DesignKit';
import { useFetchListingApi } from '@/hooks/useFetchListingApi';
import type { Locale } from '@/models/Locale';
import { getLocaleAroundService } from '@/services/duskleaf/locale/localeServices';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { newestOnly } from '@/utils/newestOnly';
import { showToastEx } from '@/utils/showToastEx';

interface OnboardLocaleListProps {
  visible: boolean;
  keyword?: string;
  /** Without a keyword the nearest to it come first. */
  location?: { lat: number; lng: number };
  onSelect: (locale: Locale) => void;
  /** Told of the districts that the list shows. */
  onFound?: (locales: Locale[]) => void;
}

const PAGE = 30;
const SEARCH_DELAY = 500;

/** The districts to choose from; it asks for none while it is hidden. */
export function OnboardLocaleList({ visible, keyword, location, onSelect, onFound }: OnboardLocaleListProps) {
  const [service] = useState(() => newestOnly(getLocaleAroundService));
  const { list, pageable, loading = true, emptyData, error, excute } = useFetchListingApi(service);

  const [isPaging, setPaging] = useState(false);

  const ask = (limit: number, offset: number) => {
    setPaging(offset > 0);
    excute({ limit, offset, ...(keyword ? { keyword } : location) });
  };
  const search = () => ask(PAGE, 0);
  const searchLater = useEffectEvent(search);
  useEffect(() => {
    if (visible) {
      const timer = setTimeout(() => searchLater(), SEARCH_DELAY);
      return () => clearTimeout(timer);
    }
  }, [visible, keyword]);

  const tell = useEffectEvent((locales: Locale[]) => onFound?.(locales));
  useEffect(() => {
    if (list) {
      tell(list);
    }
  }, [list]);

  const tellFailure = useEffectEvent(() => isPaging && showToastEx(error?.message));
  useEffect(() => {
    if (error) {
      tellFailure();
    }
  }, [error]);

  const loadMore = () => {
    if (list?.length && pageable && !pageable.last && !loading) {
      ask(pageable.limit, list.length);
    }
  };

  // The rows of an older search must not pass for the answer to a failed one.
  const rows = error && !isPaging ? [] : list;
  const isSearchingAgain = loading && !isPaging && !!rows?.length;

  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={rows}
      keyExtractor={({ id }) => String(id)}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={
        error ? (
          <ShowError error={error} onPress={search} />
        ) : emptyData && !loading ? (
          <EmptyList
            emptyImage={ImagesPNG.hands_point}
            message="Hãy thử tìm tên khác xem sao."
            title="Không tìm thấy quận/huyện bạn tìm"
          />
        ) : null
      }
      ListFooterComponent={loading && !isSearchingAgain ? <Spinner style={styles.spinner} /> : null}
      ListHeaderComponent={
        <Row style={styles.top}>
          <Text accessibilityRole="header" style={styles.heading}>
            Hãy chọn quận/huyện hoạt động
          </Text>
          {isSearchingAgain && <Spinner />}
        </Row>
      }
      onEndReached={loadMore}
      renderItem={({ item }) => <LocaleRow locale={item} onSelect={onSelect} />}
      showsVerticalScrollIndicator={false}
    />
  );
}

/** One without a radius can't be chosen. */
function LocaleRow({ locale, onSelect }: { locale: Locale; onSelect: (locale: Locale) => void }) {
  const { shortName, isOpened, isRequested, radius } = locale;
  return (
    <TouchableDebounce disabled={!radius} onPress={() => onSelect(locale)} style={styles.row}>
      <Text style={styles.name}>{shortName}</Text>
      {isOpened === false && <Text style={styles.closed}>{isRequested ? 'Đã đề xuất' : 'Chưa hoạt động'}</Text>}
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingBottom: AppSpaces.S24, paddingHorizontal: AppSpaces.S16 },
  top: { justifyContent: 'space-between', paddingBottom: AppSpaces.S8, paddingTop: AppSpaces.S16 },
  heading: { fontSize: FSize.S16, fontWeight: '700' },
  row: {
    alignItems: 'center',
    borderBottomColor: AppColors.tertiary_grey_3,
    borderBottomWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: AppSpaces.S56,
  },
  name: { flexShrink: 1 },
  closed: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600', marginLeft: AppSpaces.S16 },
  spinner: { paddingVertical: AppSpaces.S24 },
});
