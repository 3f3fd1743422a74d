/*
 * Shows the current order as a pill that opens a sheet with the choices. The order belongs to the
 * parent, and a choice goes from the sheet straight to onSelect; only the open state is kept here.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import type { SortOption } from '@/models/SortOption';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { SortOrderSheet } from './SortOrderSheet';

interface SortOrderPickerProps {
  order: SortOption;
  onSelect: (option: SortOption) => void;
}

/**
 * Enlarges the touch area above and below the pill, but not sideways towards its neighbours.
 */
const hitSlop = { top: AppSpaces.S8, bottom: AppSpaces.S8 };

export function SortOrderPicker({ order, onSelect }: SortOrderPickerProps) {
  // The sheet is mounted on demand, to keep its heavy libraries out of the first render.
  const [isOpen, setOpen] = useState(false);
  // Mounting the sheet is enough, since it opens itself. Its onClose has to reset isOpen:
  // otherwise the next tap would set true again, nothing would change and the sheet wouldn't
  // reopen.
  return (
    <>
      <TouchableDebounce
        accessibilityLabel={`Lọc theo: ${order.value}`}
        hitSlop={hitSlop}
        style={styles.pill}
        onPress={() => setOpen(true)}
      >
        <Text style={styles.label}>{order.value}</Text>
        <Icon icon="chevron_down" size="small" />
      </TouchableDebounce>
      {isOpen && <SortOrderSheet order={order} onSelect={onSelect} onClose={() => setOpen(false)} />}
    </>
  );
}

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
