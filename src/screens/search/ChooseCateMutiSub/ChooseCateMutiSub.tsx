/*
 * Descends a category tree one level at a time and hands the chosen leaf, joined to the branches
 * above it, to the caller. The stack of opened branches is the only state: the rows shown, the way
 * back and the path returned all derive from it. Pressing a branch pushes it, while pressing a
 * leaf calls back and then leaves the page.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { MissingCategories } from '@/components/categories/MissingCategories';
import { ChoiceRow } from '@/components/choices/ChoiceRow';
import { PickerPage } from '@/components/choices/PickerPage';
import { Back, Icon, NavigationMountedView, RadioButton } from '@/components/DesignKit';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import type { CategoryItem } from '@/models/CategoryItem';
import { categoriesSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { convertArrayCateToCate, convertCateChooseToTextSub, convertCateToArrayCate } from '@/utils/categoryConverters';

/** Walks down the category tree to a leaf. A filter offers the top level only. */
export function ChooseCateMutiSub() {
  const { choose, forFilter, onCallBack } = useParams<'ChooseCateMutiSub'>();
  const leave = useLeave();
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  /** The opened branches, top level first; undefined until one has been opened. */
  const [opened, setOpened] = useState<CategoryItem[]>();

  const path = opened ?? [];
  // An empty path has no last element, so the rows fall back to the top-level categories.
  const rows = path.at(-1)?.subCates ?? categories;
  const previousPath = convertCateToArrayCate(choose);

  const scroller = useRef<ScrollView>(null);
  // The same ScrollView serves each level and would keep its offset, so it is rewound before the
  // new rows are painted.
  useLayoutEffect(() => {
    scroller.current?.scrollTo({ y: 0, animated: false });
  }, [opened]);

  // Popping the last branch leaves an empty array, not undefined, so rows keep their plain names
  // after a return to the top level.
  const goUp = () => (path.length ? setOpened(path.slice(0, -1)) : leave());
  useBackButton(goUp);

  const pick = (leaf: CategoryItem) => {
    onCallBack?.(convertArrayCateToCate([...path, leaf])!);
    leave();
  };

  const renderRow = (category: CategoryItem, index: number) => {
    // Depth is the index into the earlier path: with one branch opened, rows are compared with its
    // entry 1.
    const isChosen = category.id === previousPath?.[path.length]?.id || category.id === choose?.id;
    // For a filter, a category with children still counts as a leaf, so one press picks it.
    const isBranch = !forFilter && !!category.subCates?.length;
    const chevronColor = isChosen ? AppColors.primary_green : AppColors.tertiary_grey;
    return (
      <ChoiceRow
        // By position, so that a double tap doesn't also choose on the next level.
        key={index}
        name={isChosen && previousPath && !opened ? convertCateChooseToTextSub(choose) : category.name}
        role={isBranch ? 'button' : 'radio'}
        isChosen={isChosen}
        mark={
          isBranch ? (
            <Icon icon="chevron_right" size={20} color={chevronColor} />
          ) : (
            <RadioButton accessibilityLabel="" checked={isChosen} />
          )
        }
        onPress={() => (isBranch ? setOpened([...path, category]) : pick(category))}
      />
    );
  };

  return (
    <PickerPage title="Loại mặt hàng" leftComponent={<Back onPress={goUp} />}>
      <NavigationMountedView style={styles.body}>
        {rows.length ? (
          <ScrollView ref={scroller} showsVerticalScrollIndicator={false}>
            {rows.map(renderRow)}
          </ScrollView>
        ) : (
          <MissingCategories />
        )}
      </NavigationMountedView>
    </PickerPage>
  );
}

const styles = StyleSheet.create({ body: { flex: 1 } });
