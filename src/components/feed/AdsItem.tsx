/*
 * Draws an advertisement as a pressable picture, labelled with its name or, if that is missing or
 * empty, a general word for advertising. It decides neither its size nor its target: both come
 * from the row that renders it.
 */
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import type { AdRecord } from '@/models/FeedBlock';
import { Picture } from '@/platform/images/images';
import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { MARGIN_FEED_ITEM } from './feedSizes';

interface AdsItemProps {
  product: { data: AdRecord };
  onPress: () => void;
  /**
   * Must supply the size, as the base style sets none; it is applied last and so wins over that
   * style.
   */
  imageStyle: StyleProp<ImageStyle>;
}

/** An advertisement among the items. */
export function AdsItem({ product: { data }, onPress, imageStyle }: AdsItemProps) {
  return (
    <TouchableDebounce accessibilityLabel={data.advertisingName || 'Quảng cáo'} activeOpacity={0.8} onPress={onPress}>
      <Picture accessibilityLabel="" source={data.thumbImage} transition={200} style={[styles.image, imageStyle]} />
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  image: {
    backgroundColor: AppTheme.colors.tertiary_grey,
    borderRadius: AppSpaces.S16,
    marginHorizontal: MARGIN_FEED_ITEM,
  },
});
