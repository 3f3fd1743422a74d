import type { ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** A list's row with a line below it. Each kind adds its own padding and height. */
export const listRow = {
  alignItems: 'center',
  borderBottomColor: AppColors.tertiary_grey_3,
  borderBottomWidth: 1,
  flexDirection: 'row',
  gap: AppSpaces.S16,
} as const satisfies ViewStyle;
