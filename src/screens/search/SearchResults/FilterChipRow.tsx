/*
 * Shows the quick filters above the results: sorting and price for any category, and extra chips
 * for shoes. It keeps no copy of the filter; each choice goes to `onChange` as a partial filter
 * holding just the fields that changed, and the chips show whatever filter comes back in.
 */
import { useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';

import { ScrollRow } from '@/components/layout/ScrollRow';
import type { NamedOption } from '@/models/AppendInfo';
import { CateIds } from '@/models/categoryIds';
import type { ProductFilter } from '@/models/ProductFilter';
import { AppSpaces } from '@/theme/sizes';

import { SearchCustomForShoes } from '../parts/SearchCustomForShoes';
import { SortPriceChips } from '../parts/SortPriceChips';

interface FilterChipRowProps {
  filter: ProductFilter;
  /** The row keeps its height without its chips. */
  isEmpty: boolean;
  onChange: (change: ProductFilter) => void;
}

export function FilterChipRow({ filter, isEmpty, onChange }: FilterChipRowProps) {
  const { category, appendInfo, fromPrice, toPrice, order } = filter;
  const row = useRef<ScrollView>(null);
  // Another category can change which chips come first, so the row returns to its start. The
  // comparison is by identity, so a new category object for a changed subcategory has this effect
  // too.
  useEffect(() => {
    row.current?.scrollTo({ x: 0 });
  }, [category]);

  // The type is nested inside the gender, so replacing the gender also drops the type chosen under
  // the old one. Undefined clears both.
  const changeGender = (subCate?: NamedOption) => onChange({ category: category && { ...category, subCate } });
  // Writes one level deeper, to category.subCate.subCate, and copies the gender so that it is
  // kept. Without a gender there is no place for a type, and the subcategory stays undefined.
  const changeType = (subCate?: NamedOption) => {
    const gender = category?.subCate;
    onChange({ category: category && { ...category, subCate: gender && { ...gender, subCate } } });
  };

  // Shoe details are merged into the present `appendInfo`, so choosing a size keeps the other
  // details. A price change sends both ends of the range, so an end that was cleared goes out as
  // undefined.
  return (
    <ScrollRow ref={row} style={styles.row} contentContainerStyle={styles.chips}>
      {!isEmpty && category?.id === CateIds.SHOSES && (
        <SearchCustomForShoes
          category={category}
          appendInfo={appendInfo}
          onGenderChange={changeGender}
          onTypeChange={changeType}
          onInfoChanged={patch => onChange({ appendInfo: { ...appendInfo, ...patch } })}
        />
      )}
      {!isEmpty && (
        <SortPriceChips
          fromPrice={fromPrice}
          toPrice={toPrice}
          sort={order}
          onPricingChange={range => onChange({ fromPrice: range.fromPrice, toPrice: range.toPrice })}
          onSortChange={sort => onChange({ order: sort })}
        />
      )}
    </ScrollRow>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, height: AppSpaces.S32, marginBottom: AppSpaces.S8, marginTop: AppSpaces.S16 },
  chips: { gap: AppSpaces.S8, paddingHorizontal: AppSpaces.S16 },
});
