/*
 * Adds the shoe-specific choices to the filter page: gender, type, size and kind. It holds no
 * state of its own: each choice is turned into a new category path or an appendInfo patch and
 * passed to the parent, whose next render brings it back as props. Choosing a value that is
 * already chosen removes it.
 */
import { LayoutAnimation, StyleSheet } from 'react-native';

import { Row, Select } from '@/components/DesignKit';
import type { CategoryPath, NamedOption } from '@/models/AppendInfo';
import type { ProductFilter } from '@/models/ProductFilter';
import { AppSpaces } from '@/theme/sizes';
import { openPicker, toOption } from '@/utils/pickers';

import { OptionRow } from '../parts/OptionRow';
import { useShoesOptions } from '../parts/useShoesOptions';

import { toggled } from './filterEdits';

/**
 * The category is required, so the parent renders this section only once shoes have been chosen.
 */
interface ShoesFilterSectionProps extends Pick<ProductFilter, 'appendInfo'> {
  category: CategoryPath;
  onCategoryChange: (category: CategoryPath) => void;
  onInfoChanged: (patch: ProductFilter['appendInfo']) => void;
}

export function ShoesFilterSection({ category, appendInfo, onCategoryChange, onInfoChanged }: ShoesFilterSectionProps) {
  // The path is nested: the gender sits directly under the shoes category and the type under the
  // gender.
  const gender = category.subCate;
  const type = gender?.subCate;
  const { size, authentic } = appendInfo ?? {};
  const { genders, types, kinds, openSizePicker } = useShoesOptions(gender);

  const pressGender = (pressed: NamedOption) => {
    // Must come before the state change, because it animates the next layout, in which the type
    // row may appear or vanish.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // The gender node is replaced as a whole, so the type chosen under the former gender is not
    // carried over.
    onCategoryChange({ ...category, subCate: toggled(pressed, gender) });
  };
  // Takes the gender as an argument because the caller has already checked that one is chosen.
  const pickType = (parent: CategoryPath) =>
    openPicker('ChooseOneStep', {
      title: 'Thể loại giày',
      data: types,
      choose: type,
      // Rebuilds the path from the shoes category down. Picking the same type again keeps the
      // gender and clears only the level below it.
      onCallBack: row =>
        onCategoryChange({ ...category, subCate: { ...parent, subCate: toggled(toOption(row), type) } }),
    });
  // Size and kind are stored outside the category path, so they outlast a change of gender.
  const pickSize = () => openSizePicker(size, picked => onInfoChanged({ size: toggled(picked, size) }));
  const pickKind = () =>
    openPicker('ChooseOneStep', {
      title: 'Loại giày',
      data: kinds.map(toOption),
      choose: authentic,
      onCallBack: row => onInfoChanged({ authentic: toggled(toOption(row), authentic) }),
    });

  return (
    <>
      <OptionRow
        options={genders}
        height="48"
        labelOf={({ name }) => name}
        isChosen={({ id }) => id === gender?.id}
        onPress={pressGender}
      />
      {gender && types && <Select title="Thể loại" display={type?.name} onPress={() => pickType(gender)} />}
      <Row style={styles.row}>
        <Select title="Cỡ giày" display={size?.name} style={styles.column} onPress={pickSize} />
        <Select title="Loại giày" display={authentic?.name} style={styles.column} onPress={pickKind} />
      </Row>
    </>
  );
}

const styles = StyleSheet.create({ row: { gap: AppSpaces.S16 }, column: { flex: 1 } });
