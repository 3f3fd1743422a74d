/*
 * Shows a row of category tabs, led by one that stands for all categories, and reports the pressed
 * one through `onChoose`. The categories come from the store, but the choice belongs to the
 * parent, which passes it back as `chosenId`. Grey placeholders fill the row only while the first
 * categories are loading.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { PlaceHolderLineItem } from '@/components/feedback/PlaceHolderLineItem';
import { PlaceHolderShine } from '@/components/feedback/PlaceHolderShine';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { CateIds } from '@/models/categoryIds';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * Negative so as to stay apart from real categories, and different from the -1 that is filtered
 * out below.
 */
export const ALL_CATEGORIES_ID = -2;
/**
 * BuyingRequestGrid reserves this same height in its list header, so the bar's style must keep to
 * it or the first row is covered or left with a gap.
 */
export const CHIP_BAR_HEIGHT_PX = 56;

/**
 * Store entries that are dropped because the bar adds its own tab for everything. The `unknown`
 * type lets `includes` take an id that may be undefined.
 */
const CATCH_ALL_IDS: unknown[] = [-1, CateIds.ANY];

interface CategoryChipBarProps {
  chosenId: number;
  onChoose: (id: number) => void;
}

export function CategoryChipBar({ chosenId, onChoose }: CategoryChipBarProps) {
  const { categoryList, loadingStatus } = useSelector((state: RootState) => state.CategoryList);
  const categories = categoryList.filter(({ id }) => !CATCH_ALL_IDS.includes(id));
  // The first tab doesn't depend on the store, so it is there even when the categories are empty
  // or failed to load.
  const chips = [
    { id: ALL_CATEGORIES_ID, name: 'Tất cả' },
    ...categories.map(({ id, name }) => ({ id: id ?? 0, name })),
  ];

  return (
    <View style={styles.bar}>
      <ScrollRow role="tablist" contentContainerStyle={styles.chips}>
        {!categories.length && loadingStatus === 'REQUEST' ? (
          <CategoryListTextPlaceHolder />
        ) : (
          chips.map(({ id, name }) => (
            <TouchableDebounce
              key={id}
              accessibilityRole="tab"
              aria-selected={id === chosenId}
              style={[styles.chip, id === chosenId && styles.chosen]}
              onPress={() => onChoose(id)}
            >
              <Text style={styles.name}>{name}</Text>
            </TouchableDebounce>
          ))
        )}
      </ScrollRow>
    </View>
  );
}

/**
 * Reuses the chip style, so the row keeps its height when the real chips arrive.
 */
const CategoryListTextPlaceHolder = () => (
  <PlaceHolderShine style={styles.placeholders}>
    {[0, 1, 2, 3].map(index => (
      <PlaceHolderLineItem key={index} style={[styles.chip, styles.placeholder]} />
    ))}
  </PlaceHolderShine>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: AppColors.primary_yellow, height: CHIP_BAR_HEIGHT_PX },
  chips: { flexDirection: 'row', gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16, paddingVertical: AppSpaces.S12 },
  chip: {
    borderRadius: AppSpaces.S16,
    height: AppSpaces.S32,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S12,
  },
  chosen: { backgroundColor: AppColors.white },
  name: { fontWeight: '600' },
  placeholders: { flexDirection: 'row', gap: AppSpaces.S8 },
  placeholder: { width: 84 },
});
