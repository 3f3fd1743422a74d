/*
 * Edits an item's optional details: the attributes of its category, its condition, the ways of
 * delivery and the voice pitch. The info itself selects which category block appears, and the
 * common fields follow in any case. No values are stored here: each field or picker reports just
 * the part that changed through `onChange`, and the owner merges it and passes the new info down.
 * Choices offered by the pickers come from the store.
 */
import { useIsFocused } from '@react-navigation/native';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { InputTitle, Select, Text } from '@/components/DesignKit';
import { isBagsCustomizeInfo, isClothesCustomizeInfo, isShoesCustomizeInfo } from '@/models/categoryIds';
import type { AdditionalInfo } from '@/models/PostDraft';
import {
  productConditionsSelector,
  shippingsSelector,
  shoesOriginalitySelector,
  shoesSizesSelector,
} from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { openPicker, toOption, toSizeOption } from '@/utils/pickers';

import { AudioRecordBlock } from '../voice/AudioRecordBlock';

const MAX_BRAND_LENGTH = 24;

// Stored items have this pairing, although the names suggest the opposite.
const BAG_SIZES = [
  ['height', 'Cao (cm)'],
  ['width', 'Dài (cm)'],
  ['length', 'Rộng (cm)'],
] as const;

interface AttributeFormProps {
  info: AdditionalInfo;
  /** Called with the fields that changed. */
  onChange: (change: AdditionalInfo) => void;
}

/**
 * The two calls of `onAwaitsRecording` let the owner know that a recording is still on its way, so
 * it must not treat the info as complete in between.
 */
interface CustomizeInfoFormProps extends AttributeFormProps {
  /** Called before and after a new recording is handed to `onChange`. */
  onAwaitsRecording: (awaits: boolean) => void;
}

/** The attributes that the chosen category has, and the voice pitch. */
export const CustomizeInfoForm = memo(function CustomizeInfoForm(props: CustomizeInfoFormProps) {
  // Being memoized, the form renders again only when a prop changes, which helps only if the owner
  // passes callbacks with a stable identity.
  return (
    <View style={styles.form}>
      <AdditionalInfoHeader />
      {isShoesCustomizeInfo(props.info) && <ShoesInfoForm {...props} />}
      {isClothesCustomizeInfo(props.info) && <ClothesInfoForm {...props} />}
      {isBagsCustomizeInfo(props.info) && <BagsInfoForm {...props} />}
      <CommonInfoFields {...props} />
    </View>
  );
});

const AdditionalInfoHeader = () => (
  <View>
    <Text accessibilityRole="header" style={styles.heading}>
      Thông tin thêm
    </Text>
    <Text style={styles.hint}>Hãy điền thêm thông tin để người mua dễ dàng tìm thấy mặt hàng của bạn hơn.</Text>
  </View>
);

/**
 * A missing brand is shown as '' so that the input stays controlled from the first render.
 */
const BrandField = ({ title, info, onChange }: AttributeFormProps & { title: string }) => (
  <InputTitle
    title={title}
    maxLength={MAX_BRAND_LENGTH}
    value={info.brand ?? ''}
    onChangeText={brand => onChange({ brand })}
  />
);

/**
 * Shoes have a brand, a size and a kind. The option lists may not be in the store yet, hence the
 * optional access; the picker then opens without data.
 */
function ShoesInfoForm({ info, onChange }: AttributeFormProps) {
  const sizes = useSelector(shoesSizesSelector.selector, shoesSizesSelector.equalityFn);
  const kinds = useSelector(shoesOriginalitySelector.selector, shoesOriginalitySelector.equalityFn);

  const pickSize = () =>
    openPicker('ChooseShoesSize', {
      choose: info.size,
      data: sizes?.value,
      dataTitle: sizes?.title,
      // The picked row is reduced to a size option before it is stored, so the item doesn't carry
      // the picker's whole row.
      onCallBack: row => onChange({ size: toSizeOption(row) }),
    });
  // The picker expects its explanatory text as `des`, so `description` is renamed here, as `desc`
  // is for the conditions below.
  const pickKind = () =>
    openPicker('ChooseOneStep', {
      title: 'Loại giày',
      choose: info.originality,
      data: kinds?.map(({ id, name, description }) => ({ id, name, des: description })),
      onCallBack: option => onChange({ originality: toOption(option) }),
    });

  return (
    <>
      <BrandField title="Hãng giày" info={info} onChange={onChange} />
      <View style={styles.row}>
        <Select title="Cỡ giày" display={info.size?.name} style={styles.column} onPress={pickSize} />
        <Select title="Loại giày" display={info.originality?.name} style={styles.column} onPress={pickKind} />
      </View>
    </>
  );
}

const ClothesInfoForm = (props: AttributeFormProps) => <BrandField title="Hãng quần áo" {...props} />;

/**
 * Sizes are kept as numbers but typed as text. Non-digits are removed before conversion, so '12a'
 * becomes 12 and '1.5' becomes 15. Clearing the input stores 0, and `|| ''` shows 0, a missing
 * size or one that is not a number as an empty input. The computed key reports only the edited
 * dimension, so the other two are untouched.
 */
const BagsInfoForm = ({ info, onChange }: AttributeFormProps) => (
  <>
    <BrandField title="Hãng quần áo" info={info} onChange={onChange} />
    <View style={styles.row}>
      {BAG_SIZES.map(([field, title]) => (
        <InputTitle
          key={field}
          title={title}
          keyboardType="number-pad"
          maxLength={4}
          value={String(Number(info[field]) || '')}
          style={[styles.column, styles.size]}
          onChangeText={text => onChange({ [field]: Number(text.replace(/\D/g, '')) })}
        />
      ))}
    </View>
  </>
);

/**
 * Shown for every category. The focus state is passed to the recorder block, so it can tell when
 * another screen covers the form.
 */
function CommonInfoFields({ info, onChange, onAwaitsRecording }: CustomizeInfoFormProps) {
  const isFocused = useIsFocused();
  const conditions = useSelector(productConditionsSelector.selector, productConditionsSelector.equalityFn);
  const shippings = useSelector(shippingsSelector.selector, shippingsSelector.equalityFn);
  // Anything but an array is treated as no choice, because the code below maps over it and the
  // picker takes it as its current selection.
  const shipping = Array.isArray(info.shipping) ? info.shipping : undefined;

  const pickCondition = () =>
    openPicker('ChooseOneStep', {
      title: 'Tình trạng mặt hàng',
      choose: info.quality,
      data: conditions?.map(({ id, name, desc }) => ({ id, name, des: desc })),
      onCallBack: option => onChange({ quality: toOption(option) }),
    });
  const pickShipping = () =>
    openPicker('MutiChooseOneStep', {
      title: 'Phương thức giao hàng',
      choose: shipping,
      data: shippings,
      // Without a result the earlier choice stays. An empty array is a result, though, and clears
      // the selection.
      onCallBack: options => options && onChange({ shipping: options.map(toOption) }),
    });

  // Several ways of delivery are joined with ' hoặc ', so options named A and B read 'A hoặc B'.
  // With no valid list the display is undefined, not an empty string.
  return (
    <>
      <Select title="Tình trạng mặt hàng" display={info.quality?.name} onPress={pickCondition} />
      <Select
        title="Phương thức giao hàng"
        display={shipping?.map(({ name }) => name).join(' hoặc ')}
        onPress={pickShipping}
      />
      <AudioRecordBlock
        url={info.sound}
        isFocused={isFocused}
        onAwaitsRecording={onAwaitsRecording}
        onChange={sound => onChange({ sound })}
      />
    </>
  );
}

const styles = StyleSheet.create({
  form: { gap: AppSpaces.S16, marginTop: AppSpaces.S16 },
  heading: { fontSize: FSize.S16, fontWeight: '700' },
  hint: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginTop: AppSpaces.S4 },
  row: { flexDirection: 'row', gap: AppSpaces.S8 },
  column: { flex: 1 },
  size: { paddingRight: AppSpaces.S4 },
});
