/*
 * Shows the current order of a list as a small pill and opens a `SortSheet` on a press. The order
 * itself belongs to the parent: a choice goes straight from the sheet to the parent's `onSelect`,
 * and the pill changes when a new `order` arrives. The one piece of state here is whether the
 * sheet is mounted.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { type SortChoice, SortSheet, type SortSheetProps } from './SortSheet';

/**
 * Extends the touch area above and below the pill: 32 + 8 + 8 = 48 high, going by the size names.
 */
const hitSlop = { top: AppSpaces.S8, bottom: AppSpaces.S8 };

/** A pill with the order of a list, which opens the other orders. */
export function SortPicker<Option extends SortChoice>(props: Omit<SortSheetProps<Option>, 'onClose'>) {
  // The sheet is mounted on demand, to keep its heavy libraries out of the first render.
  const [isOpen, setOpen] = useState(false);
  const { value } = props.order;
  return (
    <>
      <TouchableDebounce
        accessibilityLabel={`Lọc theo: ${value}`}
        hitSlop={hitSlop}
        style={styles.pill}
        onPress={() => setOpen(true)}
      >
        <Text style={styles.label}>{value}</Text>
        <Icon icon="chevron_down" size="small" />
      </TouchableDebounce>
      {isOpen && <SortSheet {...props} onClose={() => setOpen(false)} />}
    </>
  );
}

/**
 * The radius, S16, is half the height, S32, which makes the ends fully round.
 */
const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S16,
    flexDirection: 'row',
    gap: AppSpaces.S4,
    height: AppSpaces.S32,
    marginLeft: AppSpaces.S8,
    paddingLeft: AppSpaces.S12,
    paddingRight: AppSpaces.S8,
  },
  label: { fontSize: FSize.S12, fontWeight: '600' },
});
