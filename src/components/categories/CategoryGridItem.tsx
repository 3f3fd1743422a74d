/*
 * Draws one category as a bordered box with its image and name, and a selection mark that
 * straddles the bottom border. The cell is controlled: a press passes the category to the parent,
 * which decides whether `isChoose` changes. It is memoized, so a parent that passes a new
 * `onPressChoose` function on each render makes the cell render again too.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { ChooseMark, SIZE_CHOOSE } from '@/components/choices/ChooseMark';
import { Thumbnail } from '@/components/media/Thumbnail';
import { Text } from '@/components/text/Text';
import type { CategoryItem } from '@/models/CategoryItem';
import { AppColors } from '@/theme/colors';
import { Dimens } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * A quarter of the width left between the grid's side paddings. With a width of 375 and a padding
 * of 12, that is (375 - 24) / 4 = 87.75.
 */
const WIDTH_ITEM_CATE_HOME = (Dimens.width - 2 * AppSpaces.S12) / 4;
const DEFAULT_SPACE_ITEM = AppSpaces.S4;
const DEFAULT_IMAGE_SIZE = AppSpaces.S48;

export interface CategoryGridItemProps {
  data?: CategoryItem;
  isChoose?: boolean;
  onPressChoose: (data: CategoryItem) => void;
  /** Renders the cell as a plain button without a selection mark. */
  noIconChoose?: boolean;
}

export const CategoryGridItem = memo(function CategoryGridItem({
  data,
  isChoose = false,
  onPressChoose,
  noIconChoose,
}: CategoryGridItemProps) {
  // Without data there is nothing to name or press, so an empty view takes the cell's place.
  if (!data) {
    return <View />;
  }
  return (
    <TouchableDebounce
      accessibilityLabel={data.name}
      accessibilityRole={noIconChoose ? 'button' : 'checkbox'}
      aria-checked={noIconChoose ? undefined : isChoose}
      style={styles.cell}
      onPress={() => onPressChoose(data)}
    >
      <View style={styles.box}>
        <Thumbnail source={{ uri: data.image ?? '' }} width={DEFAULT_IMAGE_SIZE} height={DEFAULT_IMAGE_SIZE} />
        <Text numberOfLines={2} style={styles.name}>
          {data.name}
        </Text>
      </View>
      {!noIconChoose && <ChooseMark isChoose={isChoose} containChoose={styles.mark} containNoChoose={styles.mark} />}
    </TouchableDebounce>
  );
});

/**
 * The box has a fixed height, so names of one and two lines give equal cells. The mark's negative
 * margin is half its size, 20 / 2 = 10, which lifts its centre onto the box's bottom edge. Chosen
 * and empty marks get the same style, so the mark stays in place when toggled.
 */
const styles = StyleSheet.create({
  cell: { marginTop: AppSpaces.S28, paddingHorizontal: DEFAULT_SPACE_ITEM, width: WIDTH_ITEM_CATE_HOME },
  box: {
    alignItems: 'center',
    borderColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    borderWidth: 1,
    height: AppSpaces.S122,
    justifyContent: 'space-between',
    paddingBottom: AppSpaces.S24,
    paddingTop: AppSpaces.S16,
  },
  // Two lines must fit below the image.
  name: { flexShrink: 0, fontSize: FSize.S12, lineHeight: 16, marginTop: AppSpaces.S4, textAlign: 'center' },
  mark: { alignSelf: 'center', marginTop: -SIZE_CHOOSE / 2 },
});
