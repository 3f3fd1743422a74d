/*
 * Lists the sort options as radio rows in a bottom sheet. The title bar and the rows close it
 * through its ref, and onClose lets the parent unmount it. A tapped option is passed on by the
 * callback given to close, not directly by the tap.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { ChooseMark } from '@/components/choices/ChooseMark';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useProductSortOptions } from '@/hooks/product/useProductSortOptions';
import type { SortOption } from '@/models/SortOption';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface SortOrderSheetProps {
  order: SortOption;
  onSelect: (option: SortOption) => void;
  onClose: () => void;
}

/**
 * Used for both the row style and the sheet's height, which must agree: three options ask
 * useSheetHeight for three times this value.
 */
const ROW_HEIGHT_PX = AppSpaces.S56;

/** Opens on mount. */
export function SortOrderSheet({ order, onSelect, onClose }: SortOrderSheetProps) {
  const sheet = useRef<BottomSheetRef>(null);
  const options = useProductSortOptions();
  // The ref is still null during the first render, so opening has to wait for an effect.
  useEffect(() => sheet.current?.open(), []);

  // Options are matched by key, so order needn't be the same object as the one in the list. The
  // last row gets no line: of three, only indexes 0 and 1 do.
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
 * React Native counts a border as part of the height, so the lines don't add to the sheet's total.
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
