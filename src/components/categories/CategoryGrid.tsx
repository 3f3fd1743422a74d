/*
 * Shows the stored categories as a scrolling grid, and hands over to `MissingCategories` while
 * there are none. The grid keeps no selection: `chosenIds` comes from the parent, and a press goes
 * back to it through `onPressChoose`.
 */
import { FlatList, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { categoriesSelector } from '@/state/selectors';
import { AppSpaces } from '@/theme/sizes';

import { CategoryGridItem, type CategoryGridItemProps } from './CategoryGridItem';
import { MissingCategories } from './MissingCategories';

interface CategoryGridProps extends Pick<CategoryGridItemProps, 'onPressChoose'> {
  /** Omit to hide the selection marks. */
  chosenIds?: number[];
}

/** The top-level categories, four in a row. */
export function CategoryGrid({ chosenIds, onPressChoose }: CategoryGridProps) {
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  if (!categories.length) {
    return <MissingCategories />;
  }
  // Omitting `chosenIds` differs from passing an empty list. Without it the cells are plain
  // buttons; with `[]` each cell is a checkbox with an empty ring.
  return (
    <FlatList
      contentContainerStyle={styles.grid}
      data={categories}
      numColumns={4}
      renderItem={({ item }) => (
        <CategoryGridItem
          data={item}
          isChoose={chosenIds?.includes(item.id)}
          noIconChoose={!chosenIds}
          onPressChoose={onPressChoose}
        />
      )}
      showsVerticalScrollIndicator={false}
    />
  );
}

/**
 * The cell width in `CategoryGridItem` subtracts this S12 padding twice, so change both together
 * or four cells no longer fill the row exactly.
 */
const styles = StyleSheet.create({
  grid: { paddingBottom: AppSpaces.S16, paddingHorizontal: AppSpaces.S12 },
});
