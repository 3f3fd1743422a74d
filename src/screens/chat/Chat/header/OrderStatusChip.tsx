/*
 * Shows an order's state as a small rounded chip whose colours and optional icon come from a table
 * keyed by status, while the wording comes from the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface Look {
  backgroundColor: string;
  /**
   * Shared by the text and the icon.
   */
  color: string;
  icon?: 'check_circle' | 'cancel';
}

const UNKNOWN: Look = { backgroundColor: AppColors.secondary_green, color: AppColors.black };
const FAILED: Look = { backgroundColor: AppColors.tertiary_grey_3, color: AppColors.error };
/**
 * Only SUCCESS and FAILURE carry an icon; CANCEL and REFUND reuse the failure colours without one.
 * NONE differs from UNKNOWN just in its text colour.
 */
const LOOKS: Record<string, Look> = {
  NONE: { ...UNKNOWN, color: AppColors.primary_green },
  SUCCESS: { backgroundColor: AppColors.tertiary_grey_3, color: AppColors.primary_green, icon: 'check_circle' },
  FAILURE: { ...FAILED, icon: 'cancel' },
  CANCEL: FAILED,
  REFUND: FAILED,
};

export function OrderStatusChip({ status = '', statusString }: { status?: string; statusString?: string }) {
  // A status without an entry gets the UNKNOWN look, so its text still shows.
  const { backgroundColor, color, icon } = LOOKS[status] ?? UNKNOWN;
  return (
    <View style={[styles.chip, { backgroundColor }]}>
      {icon && <Icon icon={icon} size="small" color={color} />}
      <Text numberOfLines={1} style={[styles.text, { color }]}>
        {statusString}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    borderRadius: AppSpaces.S12,
    flexDirection: 'row',
    flexShrink: 1,
    gap: AppSpaces.S4,
    height: AppSpaces.S24,
    paddingHorizontal: AppSpaces.S8,
  },
  text: { flexShrink: 1, fontSize: FSize.S10, fontWeight: '700' },
});
