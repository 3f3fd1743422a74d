/*
 * Draws a narrow pressable tile that shows how many auctions there are, and leaves the navigation
 * to the caller's onPress.
 */
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

import { BIDDING_ITEM_WIDTH } from './biddingSizes';

interface BiddingSeeAllTileProps {
  onPress: () => void;
  /**
   * Zero counts as missing: 21 shows "+21", while 0 and undefined both show the three stacked
   * words.
   */
  total?: number;
}

/** Fills the remaining width beside the last card. */
export const BiddingSeeAllTile = ({ onPress, total }: BiddingSeeAllTileProps) => (
  <TouchableDebounce accessibilityLabel="Xem tất cả phiên đấu giá" onPress={onPress} style={styles.tile}>
    <Text style={styles.text}>{total ? `+${total}` : 'Xem\ntất\ncả'}</Text>
  </TouchableDebounce>
);

/**
 * S48 in the width covers the S16 padding before the card and this tile's own S16 margin on either
 * side.
 */
const styles = StyleSheet.create({
  tile: {
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S8,
    justifyContent: 'center',
    marginHorizontal: AppSpaces.S16,
    width: Dimens.width - BIDDING_ITEM_WIDTH - AppSpaces.S48,
  },
  text: {
    color: AppColors.primary_green,
    fontSize: FSize.S12,
    fontWeight: '600',
    // On the narrowest phones a word is as wide as the tile.
    marginHorizontal: -AppSpaces.S4,
    marginTop: AppSpaces.S16,
    textAlign: 'center',
  },
});
