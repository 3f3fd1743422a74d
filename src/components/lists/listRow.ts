import type { ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** The bordered row in which something or somebody is chosen. Each kind adds its own padding and height. */
export const listRow = {
  alignItems: 'center',
  borderBottomColor: AppColors.tertiary_grey_3,
  borderBottomWidth: 1,
  flexDirection: 'row',
  gap: AppSpaces.S16,
} as const satisfies ViewStyle;
