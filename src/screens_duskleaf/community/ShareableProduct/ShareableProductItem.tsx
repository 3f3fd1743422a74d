/*
 * Draws one product as a tile of a two-column grid and announces it as a radio button. The tile
 * keeps no state: `selected` comes from the parent, a press calls `onSelect`, and the mark changes
 * once the parent passes a new value. Its size follows the window's width, so the grid around it
 * has to leave the same gaps.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { CheckCircle } from '@/components/choices/CheckCircle';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text, Thumbnail } from '@/components/DesignKit';
import type { ShareableProduct } from '@/models/products';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { pricingToK } from '@/utils/formatting';
import { AWS_IMAGE_FOLDERS, convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

interface ShareableProductItemProps {
  data: ShareableProduct;
  selected: boolean;
  onSelect: () => void;
}

export function ShareableProductItem({ data, selected, onSelect }: ShareableProductItemProps) {
  // The defaults replace undefined only, so a null would pass on to the calls below. `views` gets
  // its fallback where it is shown.
  const { imageName = '', productName, price = 0, conditionName, localeName, views } = data;
  // Two tiles share what three gaps of S16 leave. With an S16 of 16, a window of 390 leaves 342.
  const columnsWidth = useWindowDimensions().width - 3 * AppSpaces.S16;
  // Rounded down so that two tiles and their gaps never exceed the window: 342 gives 171. The
  // picture's height comes from the unrounded half, 171 * 1.25 = 213.75, cut to 213.
  const width = Math.floor(columnsWidth / 2);

  return (
    <TouchableDebounce
      accessibilityLabel={productName}
      accessibilityRole="radio"
      aria-checked={selected}
      style={{ width }}
      onPress={onSelect}
    >
      <Thumbnail
        borderRadius={AppSpaces.S16}
        height={Math.floor((columnsWidth / 2) * 1.25)}
        source={{ uri: convertImageNameToLinkImage(imageName, AWS_IMAGE_FOLDERS.md) }}
        width={width}
      />
      <View style={styles.mark}>
        <CheckCircle isChecked={selected} ringColor={AppColors.tertiary_grey_2} />
      </View>
      <Text numberOfLines={1} style={styles.name}>
        {productName}
      </Text>
      <Row justifyContent="space-between" style={styles.line}>
        <Text style={styles.price}>{pricingToK(price)}</Text>
        {!!conditionName && (
          <View style={styles.condition}>
            <Text numberOfLines={1} style={styles.conditionText}>
              {conditionName}
            </Text>
          </View>
        )}
      </Row>
      <Row style={styles.line}>
        <Icon color={AppColors.tertiary_grey} icon="place" size="small" />
        <Text numberOfLines={1} style={[styles.detail, styles.place]}>
          {localeName}
        </Text>
        <Icon color={AppColors.tertiary_grey} icon="eye" size="small" />
        <Text style={styles.detail}>{views ?? 0}</Text>
      </Row>
    </TouchableDebounce>
  );
}

/**
 * The mark is positioned absolutely, so it lies over the picture and takes no room in the column.
 * The condition and the place may shrink, so a long text there gives way before the price or the
 * views.
 */
const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S12,
    height: AppSpaces.S24,
    justifyContent: 'center',
    position: 'absolute',
    right: AppSpaces.S16,
    top: AppSpaces.S16,
    width: AppSpaces.S24,
  },
  name: { fontSize: FSize.S12, fontWeight: '500', marginTop: AppSpaces.S8 },
  line: { gap: AppSpaces.S4, marginTop: AppSpaces.S4 },
  price: { fontSize: FSize.S16, fontWeight: '700' },
  condition: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S12,
    flexShrink: 1,
    height: AppSpaces.S24,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S8,
  },
  conditionText: { fontSize: FSize.S12 },
  detail: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  place: { flexShrink: 1, marginRight: AppSpaces.S4 },
});
