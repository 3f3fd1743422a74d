/*
 * Renders the suggested sellers as a horizontal strip, with a heading that depends on whether the
 * feed below is empty. The hook supplies the sellers, the request status and a load function, and
 * it also reloads on the event sent by the feed. The parent's flag and the number of sellers
 * together choose one of four layouts.
 */
import { memo, useRef } from 'react';
import { FlatList, type ListRenderItem, StyleSheet, View } from 'react-native';

import { EmptyList } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';
import type { NearbySeller } from '@/services/product/productTypes';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { SellerNearMeCard } from './SellerNearMeCard';
import { useSellersNearMe } from './useSellersNearMe';

const NO_ITEMS = 'Không có mặt hàng nào';
const HINT = 'Hãy nhấn Quan tâm đến người bán\nđể nhận những sản phẩm mới nhất từ họ!';

/**
 * Both functions live outside the components, so the list gets the same references on each render.
 * Keys come from userId, so it must be unique among the sellers.
 */
const keyOf = ({ userId }: NearbySeller) => String(userId);
const renderCard: ListRenderItem<NearbySeller> = ({ item }) => <SellerNearMeCard seller={item} />;

/** Trusted sellers near the user. `showDetailTitle` adds a hint that following them fills the empty list. */
export const SellersNearMe = memo(function SellersNearMe({ showDetailTitle }: { showDetailTitle: boolean }) {
  const { sellers, listStatus, load } = useSellersNearMe();

  // Without sellers, an empty feed gets the full empty view, and otherwise only a small gap is
  // left above the items. The empty view gets a press handler only if the sellers request failed;
  // after a success with no sellers there is nothing to retry.
  if (!sellers.length) {
    return showDetailTitle ? (
      <EmptyList
        title={NO_ITEMS}
        message={HINT}
        onPress={listStatus === 'FAILURE' ? load : undefined}
        containerStyle={styles.empty}
        messageStyle={styles.hint}
      />
    ) : (
      <View style={styles.gap} />
    );
  }
  // With sellers present, an empty feed puts the "no items" title and the hint above the cards,
  // and a filled feed gets the plain section heading instead.
  return (
    <View>
      {showDetailTitle ? (
        <View style={styles.detailTitle}>
          <Text accessibilityRole="header" style={styles.title}>
            {NO_ITEMS}
          </Text>
          <Text style={styles.hint}>{HINT}</Text>
        </View>
      ) : (
        <Text accessibilityRole="header" style={[styles.title, styles.plainTitle]}>
          Người bán uy tín xung quanh
        </Text>
      )}
      <SellerCards sellers={sellers} />
    </View>
  );
});

/**
 * A component of its own because SellersNearMe returns early without sellers, and hooks can't be
 * called after such a return. Here the drag hook mounts together with the FlatList, so the ref is
 * set when effects run.
 */
function SellerCards({ sellers }: { sellers: NearbySeller[] }) {
  const strip = useRef<FlatList<NearbySeller>>(null);
  useMouseDrag(strip);
  // Cards are up to 308 wide, so two are enough to fill a typical phone screen at first, and the
  // others are rendered afterwards.
  return (
    <FlatList
      ref={strip}
      horizontal
      data={sellers}
      keyExtractor={keyOf}
      renderItem={renderCard}
      initialNumToRender={2}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.cards}
    />
  );
}

const styles = StyleSheet.create({
  gap: { height: AppSpaces.S16 },
  empty: { paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S32 },
  title: { fontSize: FSize.S16, fontWeight: '700' },
  plainTitle: { paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S16 },
  detailTitle: { alignItems: 'center', gap: AppSpaces.S4, paddingBottom: AppSpaces.S8, paddingTop: AppSpaces.S32 },
  hint: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center' },
  cards: { gap: AppSpaces.S4, padding: AppSpaces.S16 },
});
