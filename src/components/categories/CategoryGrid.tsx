import { useLayoutEffect } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { Loading } from '@/components/feedback/Loading';
import { ShowError } from '@/components/feedback/ShowError';
import type { ApiError } from '@/models/ApiError';
import { FilterModalRequestAction } from '@/state/FilterModalState/actions';
import { categoriesSelector } from '@/state/selectors';
import type { RootState } from '@/state/store';
import { AppSpaces } from '@/theme/sizes';

import { CategoryGridItem, type CategoryGridItemProps } from './CategoryGridItem';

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

/** Categories load once at launch; this retries when that failed and none are cached. */
function MissingCategories() {
  const dispatch = useDispatch();
  const { fetchListFilterStatus: status, error } = useSelector((state: RootState) => state.FilterModalState);
  const load = () => dispatch(FilterModalRequestAction());
  useLayoutEffect(() => void dispatch(FilterModalRequestAction()), [dispatch]);

  if (status === 'FAILURE') {
    return <ShowError error={error as ApiError} onPress={load} />;
  }
  return status === 'SUCCESS' ? null : <Loading />;
}

const styles = StyleSheet.create({
  grid: { paddingBottom: AppSpaces.S16, paddingHorizontal: AppSpaces.S12 },
});
