/*
 * Draws the product attached to a comment as a card, with its picture on the left and the price,
 * name and distance beside it. It keeps no state and decides nothing about navigation: both
 * presses go to the callbacks of the caller.
 */
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text, Thumbnail } from '@/components/DesignKit';
import type { CommentProduct } from '@/models/ForumComment';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { distanceFormat, pricingToK } from '@/utils/formatting';

interface CommentProductCardProps {
  product: CommentProduct;
  onPress: () => void;
  /**
   * The card handles touches itself, so the caller passes its own long press here to have its menu
   * open from the card too.
   */
  onLongPress?: () => void;
}

/** The item attached to a comment. */
export function CommentProductCard({ product, onPress, onLongPress }: CommentProductCardProps) {
  // A missing price is shown as 0. The distance is tested by its type and not by its truth: 0 is
  // still drawn, while null or undefined hides the row.
  const { thumbImage, price, productName, distance } = product;
  return (
    <TouchableDebounce style={styles.card} onPress={onPress} onLongPress={onLongPress}>
      <Thumbnail height={AppSpaces.S128} source={{ uri: thumbImage }} width={AppSpaces.S100} />
      <View style={styles.details}>
        <Text style={styles.price}>{pricingToK(price || 0)}</Text>
        <Text numberOfLines={3} style={styles.name}>
          {productName}
        </Text>
        {typeof distance === 'number' && (
          <Row style={styles.distance}>
            <Icon color={AppColors.tertiary_grey} icon="directions_run" size="small" />
            <Text style={styles.distanceText}>{distanceFormat(distance)}</Text>
          </Row>
        )}
      </View>
    </TouchableDebounce>
  );
}

/**
 * The details take the width that the picture leaves, and spread over the height of the card: the
 * price at the top, the last line at the bottom.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    flexDirection: 'row',
    gap: AppSpaces.S16,
    marginTop: AppSpaces.S8,
    padding: AppSpaces.S16,
  },
  details: { flex: 1, justifyContent: 'space-between' },
  price: { color: AppColors.primary_green, fontSize: FSize.S16, fontWeight: '700' },
  name: { color: AppColors.tertiary_grey },
  distance: { gap: AppSpaces.S4 },
  distanceText: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
});
