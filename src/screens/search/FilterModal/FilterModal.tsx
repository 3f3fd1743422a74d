/*
 * Collects search criteria in a local copy of the caller's filter and returns the whole copy when
 * applied. Most controls patch that copy through one merging setter, and fields kept under
 * appendInfo go through a second one that merges a level deeper. A reset skips both and replaces
 * the copy with just the current distance. The apply button stays disabled while the copy equals
 * the initial filter in content, and leaving by the back arrow discards the edits.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Back, Button, Icon, RadioButton, Row, Select, Text } from '@/components/DesignKit';
import { SliderDistance } from '@/components/locale/SliderDistance';
import { useCurrentDistance } from '@/hooks/locale/useCurrentDistance';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { useLeave } from '@/hooks/navigation/useLeave';
import { useParams } from '@/hooks/navigation/useParams';
import { useProductSortOptions } from '@/hooks/product/useProductSortOptions';
import { CateIds } from '@/models/categoryIds';
import { type ProductFilter, SHIPPING_ENUM } from '@/models/ProductFilter';
import { productConditionsSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { openPicker, toOption } from '@/utils/pickers';
import { showToastEx } from '@/utils/showToastEx';

import { ApplyButton } from '../parts/ApplyButton';
import { FormPage } from '../parts/FormPage';
import { OptionRow } from '../parts/OptionRow';
import { exceedsUpperBound, formatBound, isReversed, parseBound, rangeOfPreset } from '../parts/priceRange';
import { PriceRangeInput } from '../parts/PriceRangeInput';
import { SectionTitle } from '../parts/SectionTitle';

import { isSameFilter, toggled, withTypedLowerBound } from './filterEdits';
import { ShoesFilterSection } from './ShoesFilterSection';

const { CAN_SHIPPING, NO_SHIPPING } = SHIPPING_ENUM;

/** Edits a copy of the search's filter, and hands it back on "Áp dụng". */
export function FilterModal() {
  // The default object is new on each render, which changes nothing: the state keeps the first one
  // and the comparison goes by content.
  const { filterInit = {}, onAcceptFilterCallback } = useParams<'FilterAdvancedModal'>();
  const leave = useLeave();
  const locale = useCurrentLocale();
  const currentDistance = useCurrentDistance();
  const sortOptions = useProductSortOptions();
  const conditions = useSelector(productConditionsSelector.selector, productConditionsSelector.equalityFn);
  // Edits build new objects and leave filterInit untouched, so it can serve as the baseline that
  // enables or disables the apply button.
  const [filter, setFilter] = useState(filterInit);
  const { category, appendInfo, order, negotiable } = filter;
  // An unset shipId counts as off. The first press turns it on and later ones alternate between
  // the two constants, so only a reset brings back the unset state.
  const canShip = filter.shipId === CAN_SHIPPING;

  // Closes a keyboard left open by the previous screen, and again on unmount so that it doesn't
  // stay over the next one.
  useEffect(() => {
    Keyboard.dismiss();
    return () => Keyboard.dismiss();
  }, []);

  // Pickers call back after a delay, by which time other fields may have changed.
  const change = (patch: ProductFilter) => setFilter(current => ({ ...current, ...patch }));
  // Merging at the top level alone would replace appendInfo, so picking a size would lose the
  // condition. Spreading an undefined appendInfo is allowed and adds nothing.
  const changeInfo = (patch: ProductFilter['appendInfo']) =>
    setFilter(current => ({ ...current, appendInfo: { ...current.appendInfo, ...patch } }));

  const pickCategory = () =>
    openPicker('ChooseCateMutiSub', {
      // The picker would name its row after the whole path.
      choose: category && toOption(category),
      forFilter: true,
      // Compares with the category chosen when the picker was opened. Picking id 12 while 12 is
      // chosen removes the category along with the gender and type nested in it, but the size
      // stays, since it lives in appendInfo.
      onCallBack: picked => change({ category: toggled(picked, category) }),
    });
  const pickCondition = () =>
    openPicker('ChooseOneStep', {
      title: 'Tình trạng mặt hàng',
      choose: appendInfo?.condition,
      data: conditions?.map(({ id, name, desc }) => ({ id, name, des: desc })),
      // Only this one key is patched. Removing the condition stores undefined under it, which the
      // comparison with the initial filter treats as absent.
      onCallBack: row => changeInfo({ condition: toggled(toOption(row), appendInfo?.condition) }),
    });

  const apply = () => {
    // Logged before the check, so refused attempts are counted too.
    logEvent({ name: 'click_apply_filter' });
    // Typing a lower bound moves the upper one away and blurring the upper field drops a lower
    // bound that is too high, yet a reversed range can still arrive here: 5,000,000 to 2,000,000,
    // applied while the upper field has focus. The page then stays open for a correction.
    if (onAcceptFilterCallback && exceedsUpperBound(filter)) {
      showToastEx('Vui lòng nhập Giá bán từ <= Giá bán đến', { duration: 'long' });
      return;
    }
    // The filter goes out whole, including fields that this page has no control for, such as adId.
    onAcceptFilterCallback?.(filter);
    leave();
  };

  return (
    <FormPage
      title="Bộ lọc"
      leftComponent={<Back onPress={leave} />}
      rightComponent={
        <Button
          type="clear"
          title="Thiết lập lại"
          numberOfLines={1}
          buttonStyle={styles.reset}
          titleStyle={styles.resetTitle}
          onPress={() => setFilter({ distance: currentDistance })}
        />
      }
      footer={<ApplyButton disabled={isSameFilter(filter, filterInit)} onPress={apply} />}
    >
      <SectionTitle>Lọc theo phạm vi</SectionTitle>
      <View style={styles.distance}>
        <Row style={styles.locale}>
          <Icon icon="add_location_alt" />
          <Text>{locale?.aliasName || locale?.shortName}</Text>
        </Row>
        <SliderDistance distance={filter.distance} onValueChange={distance => change({ distance })} />
      </View>

      <SectionTitle>Lọc theo thông tin mặt hàng</SectionTitle>
      <Select title="Loại mặt hàng" display={category?.name} onPress={pickCategory} />
      {category?.id === CateIds.SHOSES && (
        <ShoesFilterSection
          category={category}
          appendInfo={appendInfo}
          onCategoryChange={changed => change({ category: changed })}
          onInfoChanged={changeInfo}
        />
      )}
      <Select title="Tình trạng mặt hàng" display={appendInfo?.condition?.name} onPress={pickCondition} />

      <SectionTitle>Lọc theo giá</SectionTitle>
      <PriceRangeInput
        fromValue={formatBound(filter.fromPrice)}
        toValue={formatBound(filter.toPrice)}
        fromValueChange={text => change(withTypedLowerBound(filter, text))}
        toValueChange={text => change({ toPrice: parseBound(text) })}
        toValueBlur={() => isReversed(filter) && change({ fromPrice: undefined })}
        onPress={preset => change(rangeOfPreset(preset))}
      />

      <SectionTitle>Sắp xếp theo</SectionTitle>
      <OptionRow
        options={sortOptions}
        labelOf={({ value }) => value}
        isChosen={({ key }) => key === order?.key}
        onPress={option => change({ order: option.key === order?.key ? undefined : option })}
      />
      <Row style={styles.switches}>
        <RadioButton checked={canShip} onPress={() => change({ shipId: canShip ? NO_SHIPPING : CAN_SHIPPING })}>
          Có giao hàng
        </RadioButton>
        <RadioButton checked={!!negotiable} onPress={() => change({ negotiable: !negotiable })}>
          Có trả giá
        </RadioButton>
      </Row>
    </FormPage>
  );
}

/**
 * The two switches wrap when their labels don't fit side by side, and rowGap then separates the
 * lines.
 */
const styles = StyleSheet.create({
  // Wider than the header's side, which must stay narrow to keep the title centred.
  reset: { justifyContent: 'flex-end', paddingLeft: 0, width: 128 },
  resetTitle: { color: AppColors.primary_green, fontSize: FSize.S14, fontWeight: '700' },
  distance: { marginBottom: AppSpaces.S24 },
  locale: { gap: AppSpaces.S8 },
  switches: { columnGap: AppSpaces.S32, flexWrap: 'wrap', marginTop: AppSpaces.S8, rowGap: AppSpaces.S16 },
});
