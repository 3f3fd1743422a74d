/*
 * Fills the place of a seller's items with grey tiles under a shine effect while there is nothing
 * to show yet. It takes no props and keeps no state.
 */
import { Image, StyleSheet, View } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { AppColors } from '@/theme/colors';
import { scaleHeight, scaleWidth } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

/**
 * Each column has one tall and one short tile, in opposite order, so the columns are staggered in
 * the middle but end level.
 */
const TALL = scaleHeight(290);
const SHORT = scaleHeight(170);

const Tile = ({ height }: { height: number }) => (
  <View style={[styles.tile, { height }]}>
    <Image source={iconsPNG.morvaniPlaceHolder} style={styles.logo} />
  </View>
);

/** Four tiles in two staggered columns. */
export const PlaceHolderListImageOfSeller = () => (
  <PlaceHolderShine style={styles.columns}>
    <View style={styles.column}>
      <Tile height={TALL} />
      <Tile height={SHORT} />
    </View>
    <View style={styles.column}>
      <Tile height={SHORT} />
      <Tile height={TALL} />
    </View>
  </PlaceHolderShine>
);

/**
 * Two tiles of 192 and two paddings of 10 make 404 before scaling; `space-between` puts the rest
 * of the width between the columns.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: scaleWidth(10) },
  column: { gap: AppSpaces.S10 },
  tile: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    justifyContent: 'center',
    width: scaleWidth(192),
  },
  logo: { height: 60, width: 60 },
});
