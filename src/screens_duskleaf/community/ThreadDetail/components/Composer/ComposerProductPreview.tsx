/*
 * Shows the product attached to a draft as a thumbnail, a shortened price and a name of at most
 * two lines, with a button to take it off. It holds no state: the composer passes the product's
 * fields, and onRemove lets it clear the item from the draft, which makes this preview disappear.
 */
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { Button, Icon, Row, Text, Thumbnail } from '@/components/DesignKit';
import { keepFocusProps } from '@/components/inputs/fieldParts';
import type { ShareableProduct } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { pricingToK } from '@/utils/formatting';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

/**
 * The composer spreads the draft's whole item into these props, but just the three picked fields
 * are read. A product without a price is shown with a price of 0.
 */
interface ComposerProductPreviewProps extends Pick<ShareableProduct, 'imageName' | 'productName' | 'price'> {
  onRemove: () => void;
}

/** The item that goes with the comment. */
export const ComposerProductPreview = ({
  imageName = '',
  productName,
  price = 0,
  onRemove,
}: ComposerProductPreviewProps) => (
  <Row style={styles.preview}>
    <Thumbnail
      height={AppSpaces.S70}
      source={{ uri: convertImageNameToLinkImage(imageName, AWS_IMAGE_FOLDERS.sm) }}
      width={AppSpaces.S56}
    />
    <View style={styles.texts}>
      <Text style={styles.price}>{pricingToK(price)}</Text>
      <Text numberOfLines={2} style={styles.name}>
        {productName}
      </Text>
    </View>
    <Button
      accessibilityLabel="Bỏ mặt hàng"
      hitSlop={HitSlop}
      iconName={<Icon color={null} icon="x_circle" />}
      type="clear"
      onPress={onRemove}
      {...keepFocusProps}
    />
  </Row>
);

const styles = StyleSheet.create({
  preview: { gap: AppSpaces.S12 },
  texts: { flex: 1 },
  price: { color: AppColors.primary_green, fontSize: FSize.S16, fontWeight: '700' },
  name: { color: AppColors.tertiary_grey, fontSize: FSize.S12, fontWeight: '500' },
});
