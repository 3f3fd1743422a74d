/*
 * Shows a full-screen vertical feed of items with a voice pitch and plays the pitch of the page at
 * rest. `useVoiceItems` supplies a growing list, `useFeedPlayback` turns the pager's scroll events
 * into the current page, and that page picks the item that `useBuyerActions` works on. Each card
 * reports its mounting through `askForNext`, which fetches the item after it, so the list grows as
 * the user scrolls. Nothing is paged until the first layout has given the screen's size.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { type LayoutChangeEvent, StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { EmptyList } from '@/components/CommonComponents';
import { Back, Button, Row, Spinner, Text } from '@/components/DesignKit';
import { useBuyerActions } from '@/components/product/useBuyerActions';
import { OffscreenContext } from '@/hooks/lifecycle/useIsVisible';
import type { ProductDetailModel } from '@/models/products';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

import { useFeedPlayback } from './useFeedPlayback';
import { useVoiceItems } from './useVoiceItems';
import { type PageSize, VoiceFeedCard } from './VoiceFeedCard';
import { VoicePager } from './VoicePager';
import { VoicePlayerBar } from './VoicePlayerBar';

/**
 * Sent along with the item whenever the ask button is pressed, so the buyer doesn't start from an
 * empty chat.
 */
const FIRST_MESSAGE = 'Xin chào! Mặt hàng này còn không bạn?';

/**
 * Kept at module level so that its identity never changes: `VoiceFeedCard` is memoized, and an
 * inline arrow would render it again each time.
 */
const showDetails = (data: ProductDetailModel) => NavigationServices.navigate('AudioDetailContent', { data });

/** The voice feed: nearby items with a pitch, one per page. */
export function AudioExperience() {
  const isFocused = useIsFocused();
  const { top } = useSafeAreaInsets();
  // Undefined until the first layout. The pager waits for it, because its offsets are multiples of
  // the page height.
  const [size, setSize] = useState<PageSize>();
  const { items, error, retry, askForNext } = useVoiceItems();
  // The hook has to run on every render, so it gets an empty list and a height of 1 before the
  // real ones exist. The 1 only keeps the division by the height valid, as no pager is there to
  // scroll yet.
  const { page, isMoving, scrollProps } = useFeedPlayback(items ?? [], size?.height ?? 1);
  // Bound to the current page only, which is why `isAsking` is combined with `index === page`
  // below. The id is undefined while there are no items.
  const { ask, offer, isAsking, verificationSheet } = useBuyerActions(items?.[page]?.product.id);
  const askSeller = useLatestCallback((item: ProductDetailModel) => ask(item, FIRST_MESSAGE));

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // At the first layout `size` is undefined, so the height already differs and `size.width` is
    // never read. Storing an equal size would create a new object and render all mounted cards
    // again.
    if (layout.height !== size?.height || layout.width !== size.width) {
      setSize({ width: layout.width, height: layout.height });
    }
  };

  // `items` and `error` together choose the view: neither gives the spinner, an error alone gives
  // the full-page retry, and an empty list gives its own message. An error after some items only
  // shows the small box on the last page: with 3 items, on page index 2.
  return (
    <View style={styles.screen} onLayout={measure}>
      {isFocused && <StatusBar barStyle="light-content" />}
      {!items && !error && <Spinner size="large" style={styles.spinner} />}
      {!items && error && (
        <EmptyList
          emptyImage={ImagesPNG.box_empty}
          title="Xảy ra lỗi!"
          message={error.message}
          titleStyle={styles.emptyTitle}
          messageStyle={styles.emptyMessage}
          onPress={retry}
        />
      )}
      {items?.length === 0 && (
        <EmptyList
          emptyImage={ImagesPNG.box_empty}
          title="Không có mặt hàng đang rao bán"
          message="Hiện tại không có mặt hàng đang rao trong phạm vi hiển thị của bạn ở địa phương này"
          titleStyle={styles.emptyTitle}
          messageStyle={styles.emptyMessage}
        />
      )}
      {!!items?.length && size && (
        <VoicePager
          {...scrollProps}
          data={items}
          pageHeight={size.height}
          renderItem={({ item, index }) => (
            <OffscreenContext value={index !== page}>
              <VoiceFeedCard
                data={item}
                size={size}
                isAsking={isAsking && index === page}
                onAskPress={askSeller}
                onOfferPress={offer}
                onShowDetailPress={showDetails}
                onMounted={askForNext}
              />
            </OffscreenContext>
          )}
        />
      )}
      {!!items?.length && !isMoving && <VoicePlayerBar />}
      {error && page + 1 === items?.length && (
        <Row style={styles.nextError}>
          <Text style={styles.nextErrorText}>{error.message}</Text>
          <Button title="Tải tiếp" height="32" onPress={retry} />
        </Row>
      )}
      {verificationSheet}
      <Back tintColor={AppColors.white} buttonStyle={[styles.back, { top }]} onPress={NavigationServices.goBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppTheme.colors.black, flex: 1 },
  spinner: { flex: 1 },
  emptyTitle: { color: AppColors.tertiary_grey_3 },
  emptyMessage: { color: AppColors.tertiary_grey_2 },
  // Over the end of the photos.
  nextError: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    bottom: '30%',
    gap: AppSpaces.S12,
    left: AppSpaces.S48,
    padding: AppSpaces.S12,
    position: 'absolute',
    right: AppSpaces.S48,
  },
  nextErrorText: { flex: 1, fontSize: FSize.S12, fontWeight: '600' },
  back: { left: 0, marginTop: AppSpaces.S4, paddingHorizontal: 0, position: 'absolute', width: AppSpaces.S48 },
});
