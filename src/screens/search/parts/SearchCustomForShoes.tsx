/*
 * Shows the gender, type, size and origin chips of a shoe search and opens the matching picker for
 * each. The current values come in as props, the lists to choose from come from `useShoesOptions`,
 * and changes leave through three callbacks wrapped in `animated`. Gender and type are nested
 * levels of the category, while size and origin are attributes in `appendInfo`, which is why they
 * are reported differently.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { Row } from '@/components/DesignKit';
import type { AppendInfo, NamedOption } from '@/models/AppendInfo';
import type { Choice } from '@/models/Choice';
import type { ProductFilter } from '@/models/ProductFilter';
import { AppSpaces } from '@/theme/sizes';
import { openPicker, toOption } from '@/utils/pickers';

import { animated, FilterChip } from './FilterChip';
import { useShoesOptions } from './useShoesOptions';

interface SearchCustomForShoesProps extends Pick<ProductFilter, 'category' | 'appendInfo'> {
  onGenderChange: (gender?: NamedOption) => void;
  onTypeChange: (type?: NamedOption) => void;
  /** Called with the one attribute that changed. */
  onInfoChanged: (patch: Pick<AppendInfo, 'size' | 'authentic'>) => void;
}

/**
 * A row whose id is 0 or not a number becomes undefined, the same as clearing the chip; a row with
 * id 1201 becomes an option.
 */
const toCategory = (row: Choice) => (Number(row.id) ? toOption(row) : undefined);

/** The chips of a search for shoes. Picking a chosen value again keeps it. */
export const SearchCustomForShoes = memo(function SearchCustomForShoes({
  category,
  appendInfo,
  onGenderChange,
  onTypeChange,
  onInfoChanged,
}: SearchCustomForShoesProps) {
  // The category is a path: its first `subCate` is the gender, and that one's `subCate` is the
  // type.
  const gender = category?.subCate;
  const type = gender?.subCate;
  const { size, authentic } = appendInfo ?? {};
  // `types` is undefined until a gender is chosen that the category list contains.
  const { genders, types = [], kinds, openSizePicker } = useShoesOptions(gender);
  const changeGender = animated(onGenderChange);
  const changeType = animated(onTypeChange);
  // Clearing sends the key with an undefined value, as in `{ size: undefined }`, so the receiver
  // can tell a cleared attribute from one that didn't change.
  const changeInfo = animated(onInfoChanged);

  const pickGender = () =>
    openPicker('ChooseOneStep', {
      title: 'Giới tính',
      data: genders,
      choose: gender,
      onCallBack: row => changeGender(toCategory(row)),
    });
  const pickType = () =>
    openPicker('ChooseOneStep', {
      title: 'Loại mặt hàng',
      data: types,
      choose: type,
      onCallBack: row => changeType(toCategory(row)),
    });
  // The picker's rows take their second line from `des`, so the description is renamed on the way
  // in.
  const pickKind = () =>
    openPicker('ChooseOneStep', {
      title: 'Nguồn',
      data: kinds.map(({ id, name, description }) => ({ id, name, des: description })),
      choose: authentic,
      onCallBack: row => changeInfo({ authentic: toOption(row) }),
    });

  // The type chip appears only after a gender is chosen, because the types offered are those of
  // that gender.
  return (
    <Row style={styles.chips}>
      <FilterChip name="Giới tính" value={gender?.name} onPress={pickGender} onClear={() => changeGender()} />
      {gender && <FilterChip name="Thể loại" value={type?.name} onPress={pickType} onClear={() => changeType()} />}
      <FilterChip
        name="Size giày"
        value={size ? `Size ${size.name}` : undefined}
        onPress={() => openSizePicker(size, picked => changeInfo({ size: picked }))}
        onClear={() => changeInfo({ size: undefined })}
      />
      <FilterChip
        name="Loại giày"
        value={authentic?.name}
        onPress={pickKind}
        onClear={() => changeInfo({ authentic: undefined })}
      />
    </Row>
  );
});

const styles = StyleSheet.create({ chips: { gap: AppSpaces.S8 } });
