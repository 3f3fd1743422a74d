/*
 * Lays out one auction as a card, with the picture and its badge on the left and the price, name,
 * standing, dividing line and footer on the right. It keeps no state: callers fill the slots with
 * ready nodes, and a press on the card or on the name runs the same onPress. The row height and a
 * set of list styles are exported for the screens that render such rows.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, useWindowDimensions, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Row, Text, Thumbnail } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

interface AuctionCardProps {
  productName?: string;
  price: string;
  /**
   * Without it a bundled placeholder picture is shown.
   */
  imageUrl?: string;
  /** Over the picture's top-left corner. */
  badge: ReactNode;
  /** After the price, in the top-right corner. */
  mark?: ReactNode;
  standing: ReactNode;
  /**
   * A picture that serves as the dividing line: it is stretched to the full width and cropped to a
   * thin strip.
   */
  rule: ImageSourcePropType;
  /**
   * Gets a row of fixed height, so taller content doesn't make the card grow.
   */
  footer: ReactNode;
  onPress: () => void;
}

/**
 * The card's own styles don't set this height. Weigh changes to its padding, picture or footer
 * against it.
 */
export const AUCTION_ROW_HEIGHT_PX = 190;

/** A row of an auction list. */
export function AuctionCard(props: AuctionCardProps) {
  const { productName, price, imageUrl, badge, mark, standing, rule, footer, onPress } = props;
  // The picture takes 30% of the window and is a quarter taller than wide: a 390 px window gives
  // 117 by 146.25. The hook renders the card again when the window changes size.
  const width = Math.round(useWindowDimensions().width * 0.3);
  return (
    // The name is the row's accessible button, so that the footer's button isn't nested in another.
    <TouchableDebounce accessible={false} accessibilityRole="none" style={styles.card} onPress={onPress}>
      <View>
        <Thumbnail
          source={imageUrl ? { uri: imageUrl } : iconsPNG.morvaniPlaceHolder}
          width={width}
          height={width * 1.25}
          borderRadius={AppSpaces.S12}
        />
        {badge}
      </View>
      <View style={styles.texts}>
        <Row style={styles.top}>
          <Text numberOfLines={1} style={[styles.price, { fontSize: priceFontSize(price, FSize.S16, FSize.S14) }]}>
            {price}
          </Text>
          {mark}
        </Row>
        <TouchableDebounce onPress={onPress}>
          <Text numberOfLines={2}>{productName}</Text>
        </TouchableDebounce>
        <Row style={styles.standing}>{standing}</Row>
        <Image source={rule} resizeMode="cover" style={styles.rule} />
        <Row style={styles.footer}>{footer}</Row>
      </View>
    </TouchableDebounce>
  );
}

/**
 * Meant for the nodes that callers put into the slots; the card itself uses the private styles
 * below.
 */
export const auctionListStyles = StyleSheet.create({
  list: { backgroundColor: AppColors.tertiary_grey_3 },
  standing: { flexShrink: 1, fontSize: FSize.S12, fontWeight: '600' },
  leading: { color: AppColors.primary_green },
  failed: { color: AppColors.error },
  noBids: { color: AppColors.tertiary_grey, fontStyle: 'italic', fontWeight: '500' },
});

/**
 * The automatic top margin on standing pushes it and everything after it to the bottom, so these
 * parts line up whether the name takes one line or two.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S12,
    marginHorizontal: AppSpaces.S12,
    marginTop: AppSpaces.S12,
    padding: AppSpaces.S12,
  },
  texts: { flex: 1 },
  top: { gap: AppSpaces.S4 },
  price: { color: AppColors.primary_green, flex: 1, fontWeight: '700' },
  standing: { gap: AppSpaces.S6, marginTop: 'auto', minHeight: AppSpaces.S24 },
  rule: { height: AppSpaces.S2, marginVertical: AppSpaces.S8, width: '100%' },
  footer: { gap: AppSpaces.S6, height: AppSpaces.S32 },
});
