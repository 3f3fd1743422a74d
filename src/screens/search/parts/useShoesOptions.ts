/*
 * Collects the genders, types, sizes and origins of shoes from the store and turns categories into
 * picker options. Genders are the children of the shoes category and types are the children of the
 * given gender, so both follow the loaded category list.
 */
import { useSelector } from 'react-redux';

import type { CategoryPath, NamedOption } from '@/models/AppendInfo';
import { CateIds } from '@/models/categoryIds';
import { categoriesSelector, shoesOriginalitySelector, shoesSizesSelector } from '@/state/selectors';
import { openPicker, toOption, toSizeOption } from '@/utils/pickers';

/** What a search for shoes can be narrowed to. `types` are those of the given gender. */
export function useShoesOptions(gender?: CategoryPath) {
  const categories = useSelector(categoriesSelector.selector, categoriesSelector.equalityFn);
  const sizes = useSelector(shoesSizesSelector.selector, shoesSizesSelector.equalityFn);
  const kinds = useSelector(shoesOriginalitySelector.selector, shoesOriginalitySelector.equalityFn);
  // Empty while the list has no shoes category, which also leaves `types` undefined.
  const genders = categories.find(({ id }) => id === CateIds.SHOSES)?.subCates ?? [];

  return {
    genders: genders.map(toOption),
    types: genders.find(({ id }) => id === gender?.id)?.subCates?.map(toOption),
    kinds: kinds ?? [],
    // Only the id of the current size is passed on, and a size without one opens the picker with
    // nothing chosen.
    openSizePicker: (chosen: NamedOption | undefined, onPick: (size: NamedOption) => void) =>
      openPicker('ChooseShoesSize', {
        data: sizes?.value ?? [],
        dataTitle: sizes?.title,
        choose: chosen?.id ? { id: chosen.id } : undefined,
        onCallBack: row => onPick(toSizeOption(row)),
      }),
  };
}
