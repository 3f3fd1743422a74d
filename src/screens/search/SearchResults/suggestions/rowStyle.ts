/*
 * Gives suggestion, placeholder and recent keyword rows the same bottom border and vertical
 * padding.
 */
import type { ViewStyle } from 'react-native';

import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

export const rowStyle: ViewStyle = {
  borderBottomColor: AppTheme.colors.tertiary_light,
  borderBottomWidth: 1,
  paddingVertical: AppSpaces.S12,
};
