/*
 * Draws up to three product thumbnails of a seller as one touch target that opens the seller's
 * profile. The third is shaded with a count of the remaining items when the seller has more than
 * fit.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text, Thumbnail } from '@/components/DesignKit';
import type { NearbySeller } from '@/services/product/productTypes';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { openSeller } from './openSeller';

const MAX_THUMBS = 3;

type SellerProductThumbsProps = Pick<NearbySeller, 'thumbs' | 'saleNumber' | 'userId'>;

/** A seller's thumbnails; the last one shows how many more items there are. */
export function SellerProductThumbs({ thumbs, saleNumber = 0, userId }: SellerProductThumbsProps) {
  // Missing and empty thumbs both render nothing, so the card has no blank row or empty touch
  // target.
  if (!thumbs?.length) {
    return null;
  }
  // With 10 items on sale and three thumbnails, the third reads "+7". With only two thumbnails
  // index 2 is never reached, so no count appears whatever saleNumber is. Keys are indexes, so two
  // equal image addresses don't clash.
  return (
    <TouchableDebounce accessibilityLabel="Xem mặt hàng" style={styles.row} onPress={() => openSeller(userId)}>
      {thumbs.slice(0, MAX_THUMBS).map((uri, index) => (
        <View key={index} style={styles.thumb}>
          <Thumbnail source={{ uri }} width="100%" height={112} transition={200} />
          {index === MAX_THUMBS - 1 && saleNumber > MAX_THUMBS && (
            <View style={styles.shade}>
              <Text style={styles.more}>+{saleNumber - MAX_THUMBS}</Text>
            </View>
          )}
        </View>
      ))}
    </TouchableDebounce>
  );
}

/**
 * The hidden overflow clips both the image and the shade to the rounded corners. Thumbnails start
 * 90 wide and shrink together when the row is narrower.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: AppSpaces.S6 },
  thumb: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S8,
    flexShrink: 1,
    overflow: 'hidden',
    width: 90,
  },
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.55)',
    justifyContent: 'center',
  },
  more: { color: AppColors.white, fontSize: FSize.S20, fontWeight: '700' },
});
