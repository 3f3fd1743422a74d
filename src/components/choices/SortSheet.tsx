/*
 * Lists the possible orders in a bottom sheet, with the current one marked. It is meant to be
 * mounted when needed: an effect opens it after the first render, and `onClose` tells the parent,
 * which can then unmount it. The title bar and the options both close the sheet through the same
 * ref. A chosen option is passed on from the callback given to `close`, not directly from the
 * press.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { ChooseMark } from './ChooseMark';

export interface SortChoice {
  /**
   * Identifies the option: it is the React key and decides which row is marked, so it must be
   * unique within the list.
   */
  key: string;
  /** The label. */
  value: string;
}

export interface SortSheetProps<Option> {
  options: readonly Option[];
  order: Option;
  /**
   * Also called when the current order is pressed again, since the rows do not compare before
   * closing.
   */
  onSelect: (option: Option) => void;
  onClose: () => void;
}

/**
 * Used for both the sheet's height and the row style, so the two cannot drift apart. Three options
 * ask for 3 × S56.
 */
const ROW_HEIGHT_PX = AppSpaces.S56;

/** Opens on mount. */
export function SortSheet<Option extends SortChoice>({ options, order, onSelect, onClose }: SortSheetProps<Option>) {
  const sheet = useRef<BottomSheetRef>(null);
  // The ref is filled before effects run, so the sheet can be opened here; during the first render
  // it is still null.
  useEffect(() => sheet.current?.open(), []);

  return (
    <BottomSheet
      ref={sheet}
      height={useSheetHeight(options.length * ROW_HEIGHT_PX)}
      closeDuration={300}
      onClose={onClose}
    >
      <SheetTitleBar title="Lọc theo" onPress={() => sheet.current?.close()} />
      {options.map((option, index) => (
        <TouchableDebounce
          key={option.key}
          accessibilityRole="radio"
          aria-checked={option.key === order.key}
          style={[styles.row, index < options.length - 1 && styles.line]}
          onPress={() => sheet.current?.close(() => onSelect(option))}
        >
          <ChooseMark isChoose={option.key === order.key} containNoChoose={styles.ring} />
          <Text>{option.value}</Text>
        </TouchableDebounce>
      ))}
    </BottomSheet>
  );
}

/**
 * `line` goes on each row but the last. React Native counts a border within the fixed height, so
 * it does not add to the total.
 */
const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S16,
    height: ROW_HEIGHT_PX,
    marginHorizontal: AppSpaces.S16,
  },
  line: { borderBottomColor: AppColors.tertiary_grey_3, borderBottomWidth: 1 },
  ring: { borderColor: AppColors.black },
});
