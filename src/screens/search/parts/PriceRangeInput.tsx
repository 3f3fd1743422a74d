/*
 * Shows the two ends of a price range as text fields, with preset ranges below them. Both texts
 * belong to the parent, which gets each edit, the blur of the upper field and the pressed preset,
 * and answers with new values. Nothing is parsed or checked here.
 */
import { StyleSheet, View } from 'react-native';

import { InputTitle, Row } from '@/components/DesignKit';
import type { InputTitleProps } from '@/components/inputs/InputTitle';
import { priceFontSize } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

import { OptionRow } from './OptionRow';
import type { PricePreset } from './priceRange';

interface PriceRangeInputProps {
  fromValue: string;
  toValue: string;
  fromValueChange: (text: string) => void;
  toValueChange: (text: string) => void;
  toValueBlur: () => void;
  onPress: (preset: PricePreset) => void;
}

/**
 * Both ends at 0 stand for free goods, not for a missing range.
 */
const PRESETS: PricePreset[] = [
  { from: 0, to: 0 },
  { from: 0, to: 1 },
  { from: 1, to: 3 },
  { from: 3, to: 5 },
  { from: 5, to: 10 },
];

/**
 * The upper end decides: 1 and 3 give "1 - 3tr", while an upper end of 0 gives "Miễn phí".
 */
const labelOf = ({ from, to }: PricePreset) => (to ? `${from} - ${to}tr` : 'Miễn phí');

/** Two price fields above a row of common ranges. */
export function PriceRangeInput(props: PriceRangeInputProps) {
  // Each field sizes its font by its own text, so a long price in one doesn't shrink the other.
  const fieldFor = (value: string): InputTitleProps => ({
    keyboardType: 'number-pad',
    maxLength: 15,
    style: { flex: 1, fontSize: priceFontSize(value, FSize.S16, FSize.S12) },
    value,
  });
  return (
    <View style={styles.input}>
      <Row style={styles.input}>
        <InputTitle {...fieldFor(props.fromValue)} title="Giá bán từ" onChangeText={props.fromValueChange} />
        <InputTitle
          {...fieldFor(props.toValue)}
          title="Giá bán đến"
          onChangeText={props.toValueChange}
          onBlur={props.toValueBlur}
        />
      </Row>
      <OptionRow options={PRESETS} labelOf={labelOf} onPress={props.onPress} />
    </View>
  );
}

const styles = StyleSheet.create({ input: { gap: AppSpaces.S16 } });
