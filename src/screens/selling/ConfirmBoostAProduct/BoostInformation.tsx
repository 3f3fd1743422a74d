/*
 * Draws a fixed promotional card: a stretched background picture, a list of benefits and the price
 * line. It takes no props and reads no state, so the amounts in it are plain text and don't follow
 * the server.
 */
import type { PropsWithChildren } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { Icon, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { lineBreak } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

/** What a boost gives and costs. */
export function BoostInformation() {
  // The picture comes first so that it's painted under the texts. The figure of 50 views stands in
  // both the title and the first benefit, so change them together. The explicit `{' '}` is needed
  // because JSX drops the space at a line's end.
  return (
    <View style={styles.card}>
      <Image source={ImagesAsset.boost_card} resizeMode="stretch" style={styles.background} />
      <View style={styles.benefits}>
        <Text style={styles.title}>
          <Text style={[styles.title, styles.green]}>+50 lượt hiển thị</Text>{' '}
          {`mặt hàng${lineBreak}của bạn với người mua`}
        </Text>
        <Benefit>
          <Text style={styles.bold}>Tăng 50 lượt hiển thị</Text> mặt hàng.
        </Benefit>
        <Benefit>Tăng lượng xem mặt hàng nhiều hơn.</Benefit>
        <Benefit>Tăng tương tác với mặt hàng nhiều hơn.</Benefit>
      </View>
      <View style={styles.prices}>
        <Text style={[styles.price, styles.green]}>Miễn phí</Text>
        <Text style={styles.regularPrice}>20,000 đ / lượt</Text>
      </View>
    </View>
  );
}

/**
 * The children go inside a Text, so they may be a plain string or a string with a bold part.
 */
const Benefit = ({ children }: PropsWithChildren) => (
  <Row style={styles.benefit}>
    <Icon icon="check_outline" size={AppSpaces.S20} color={AppColors.primary_green} />
    <Text style={styles.benefitText}>{children}</Text>
  </Row>
);

/**
 * The confirm screen centres its content, hence `alignSelf: 'stretch'` to give the card full
 * width. `minHeight` with `space-between` keeps the prices at the bottom, and the card can still
 * grow with larger text.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', gap: AppSpaces.S16, justifyContent: 'space-between', minHeight: 280 },
  background: { height: '100%', position: 'absolute', width: '100%' },
  benefits: { gap: AppSpaces.S6, paddingHorizontal: AppSpaces.S20, paddingTop: AppSpaces.S16 },
  title: { fontSize: FSize.S18, fontWeight: '700', marginBottom: AppSpaces.S6, textAlign: 'center' },
  green: { color: AppColors.primary_green },
  bold: { fontWeight: '700' },
  benefit: { gap: AppSpaces.S8 },
  benefitText: { flex: 1 },
  prices: { alignItems: 'center', paddingBottom: AppSpaces.S16 },
  price: { fontSize: FSize.S24, fontWeight: '700' },
  regularPrice: { color: AppColors.tertiary_grey, textDecorationLine: 'line-through' },
});
