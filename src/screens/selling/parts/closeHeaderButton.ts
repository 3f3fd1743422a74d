/*
 * Builds the header item for a cross that calls `onHandle`, labelled 'Đóng' unless the caller
 * names it.
 */
import type { HeaderButtonItem } from '@/components/headers/CommonHeader';
import { AppTheme } from '@/theme/colors';

export const closeHeaderButton = (onHandle: () => void, accessibilityLabel = 'Đóng'): HeaderButtonItem => ({
  id: 'close',
  isIcon: true,
  nameIcon: 'ic_close',
  colorIcon: AppTheme.colors.secondary,
  accessibilityLabel,
  onHandle,
});
