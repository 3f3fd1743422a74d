/*
 * Renders the feed's title, two shortcuts and the sort picker in one row. Until useIsSettled
 * returns true only the empty row is there, with the same fixed height, so the contents can appear
 * later without moving what is below. The sort order belongs to the parent, which passes it in and
 * hears of changes through onSelectOrder.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ButtonProps } from '@/components/buttons/Button';
import { SortPicker } from '@/components/choices/SortPicker';
import { Button, Text } from '@/components/DesignKit';
import { TourStep } from '@/components/tour/TourStep';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { useProductSortOptions } from '@/hooks/product/useProductSortOptions';
import type { SortOption } from '@/models/SortOption';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

interface HomeFeedHeaderProps {
  order: SortOption;
  onSelectOrder: (option: SortOption) => void;
}

function searchByCategory(): void {
  logEvent({ name: 'home_search_by_cate' });
  NavigationServices.navigate('FollowCate');
}

function chooseCategories(): void {
  logEvent({ name: 'home_customize_cate' });
  NavigationServices.navigate('EditCateHome');
}

/** The title row above the feed. */
export const HomeFeedHeader = memo(function HomeFeedHeader({ order, onSelectOrder }: HomeFeedHeaderProps) {
  const isSettled = useIsSettled();
  // Has to stay above the early return: React needs the same hooks on each render, including the
  // one in which isSettled changes.
  const orders = useProductSortOptions();
  if (!isSettled) {
    return <View style={styles.row} />;
  }
  return (
    <View style={styles.row}>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        Đồ xung quanh
      </Text>
      <TourStep isCircle order={2} text="Bấm vào đây để tìm nhanh mặt hàng đang bán theo danh mục.">
        <Shortcut iconName="search_home" accessibilityLabel="Tìm theo loại mặt hàng" onPress={searchByCategory} />
      </TourStep>
      <TourStep isCircle order={3} text="Bấm vào đây để lựa chọn danh mục hiển thị bạn muốn.">
        <Shortcut iconName="tune" accessibilityLabel="Tuỳ chỉnh trang chủ" onPress={chooseCategories} />
      </TourStep>
      <SortPicker options={orders} order={order} onSelect={onSelectOrder} />
    </View>
  );
});

/**
 * The props are spread last, so a caller can override the defaults. A buttonStyle passed in would
 * replace the shortcut style, not merge with it.
 */
const Shortcut = (button: ButtonProps) => (
  <Button type="clear" height={AppSpaces.S40} buttonStyle={styles.shortcut} {...button} />
);

/**
 * The title takes the width that the controls leave, and is cut off at one line. On narrow screens
 * its font and both shortcuts shrink together, which leaves it more room.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', height: AppSpaces.S56, paddingHorizontal: AppSpaces.S8 },
  title: { flex: 1, fontSize: isNarrow ? FSize.S14 : FSize.S16, fontWeight: '700' },
  shortcut: { paddingHorizontal: 0, width: isNarrow ? AppSpaces.S32 : AppSpaces.S40 },
});
