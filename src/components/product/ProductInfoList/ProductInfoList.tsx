/*
 * Renders an item's category and attributes as rows inside a detail section. The rows are computed
 * from `product.appendInfo` on each render, and an item without a category gets no section at all.
 * A tap on a value starts a search from that row and the product, while the info button beside
 * some titles opens the list of choices for that attribute. The only state held here is whether
 * the list is collapsed.
 */
import { useState } from 'react';
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import type { ContentProductDetailModel } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { DetailSection } from '../DetailSection';

import { convertDataCustomCate, detectPressMoreInfo, helpGotoSearch, type ProductInfoItem } from './productInfoRows';

const COLLAPSED_ROW_COUNT = 3;

/** An item's category and attributes. Each value leads to a search for similar items. */
export function ProductInfoList({ product }: { product: ContentProductDetailModel }) {
  // Stays above the early return below, because React needs the same hooks in the same order on
  // every render.
  const [isCollapsed, setCollapsed] = useState(true);
  const rows = convertDataCustomCate(product.appendInfo);
  if (!rows) {
    return null;
  }

  // The animation is configured before the state changes, since it applies to the next layout pass
  // only.
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setCollapsed(!isCollapsed);
  };

  // With three rows or fewer this is `false` and the section has no action. With five rows, three
  // show at first and the button reveals the other two. The right-pointing chevron is turned to
  // point down while collapsed and up while expanded.
  const toggleButton = rows.length > COLLAPSED_ROW_COUNT && (
    <TouchableDebounce noDebounce aria-expanded={!isCollapsed} hitSlop={HitSlop} style={styles.line} onPress={toggle}>
      <Text style={styles.toggle}>{isCollapsed ? 'Xem thêm' : 'Thu gọn'}</Text>
      <Icon
        color={AppColors.primary_green}
        icon="chevron_right"
        size="small"
        style={{ transform: [{ rotate: isCollapsed ? '90deg' : '-90deg' }] }}
      />
    </TouchableDebounce>
  );

  return (
    <DetailSection action={toggleButton} title="Thông tin mặt hàng">
      <View>
        {rows.slice(0, isCollapsed ? COLLAPSED_ROW_COUNT : undefined).map(row => (
          <ProductInfoRow key={row.key} data={row} onPress={() => helpGotoSearch(row, product)} />
        ))}
      </View>
    </DetailSection>
  );
}

/**
 * `value` is optional, so a row without one renders nothing rather than a lone title.
 */
function ProductInfoRow({ data, onPress }: { data: ProductInfoItem; onPress: () => void }) {
  return data.value ? (
    <View style={styles.line}>
      <Text style={styles.title}>{data.title}</Text>
      {data.haveMoreInfo && (
        <TouchableDebounce
          accessibilityLabel={`Giải thích: ${data.title}`}
          hitSlop={HitSlop}
          onPress={() => detectPressMoreInfo(data)}
        >
          <Icon icon="info_outined" size="small" />
        </TouchableDebounce>
      )}
      <TouchableDebounce style={[styles.line, styles.link]} onPress={onPress}>
        <Text style={styles.value}>{data.value}</Text>
        <Icon icon="chevron_right" size="small" />
      </TouchableDebounce>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: AppSpaces.S4 },
  toggle: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600' },
  title: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  link: { flex: 1, marginLeft: AppSpaces.S12, paddingVertical: AppSpaces.S10 },
  value: { flex: 1, fontSize: FSize.S12, fontWeight: '600', textAlign: 'right' },
});
