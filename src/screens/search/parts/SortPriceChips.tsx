/*
 * Shows the price and sort chips of a search and opens a picker for each. The current range and
 * order come in as props, and a choice goes back through `onPricingChange` or `onSortChange`, so
 * the chips change only when the parent passes new props.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { Row } from '@/components/DesignKit';
import { useProductSortOptions } from '@/hooks/product/useProductSortOptions';
import type { PriceRange } from '@/models/ProductFilter';
import type { SortOption } from '@/models/SortOption';
import { AppSpaces } from '@/theme/sizes';
import { openPicker } from '@/utils/pickers';

import { animated, FilterChip } from './FilterChip';
import { priceLabel } from './priceRange';

interface SortPriceChipsProps extends PriceRange {
  sort?: SortOption;
  onPricingChange: (range: PriceRange) => void;
  onSortChange: (order?: SortOption) => void;
}

export const SortPriceChips = memo(function SortPriceChips({
  fromPrice,
  toPrice,
  sort,
  onPricingChange,
  onSortChange,
}: SortPriceChipsProps) {
  const sortOptions = useProductSortOptions();
  const changePrice = animated(onPricingChange);

  // Sort options have a `key` where the picker works with an `id`, so the two are mapped on the
  // way in and matched again in the callback.
  const pickSort = () =>
    openPicker('ChooseOneStep', {
      title: 'Sắp xếp theo',
      choose: sort && { id: sort.key },
      data: sortOptions.map(({ key, value, description }) => ({
        id: key,
        name: key === 'NEWEST' ? `${value} - Mặc định` : value,
        des: description,
      })),
      // Picking the current order again reports undefined, which removes the sort. Otherwise the
      // id is looked up, so that the parent gets the whole option and not the picker's row.
      onCallBack: ({ id }) =>
        animated(onSortChange)(id === sort?.key ? undefined : sortOptions.find(({ key }) => key === id)),
    });

  // A sort without a text of its own passes an empty string, which keeps its chip active and
  // clearable under the name "Sắp xếp".
  return (
    <Row style={styles.chips}>
      <FilterChip
        name="Giá"
        value={priceLabel({ fromPrice, toPrice })}
        onPress={() => openPicker('ChoosePrice', { fromPrice, toPrice, onCallBack: changePrice })}
        onClear={() => changePrice({ fromPrice: undefined, toPrice: undefined })}
      />
      <FilterChip name="Sắp xếp" value={sort && (sort.value ?? '')} onPress={pickSort} onClear={() => onSortChange()} />
    </Row>
  );
});

const styles = StyleSheet.create({ chips: { gap: AppSpaces.S8 } });
