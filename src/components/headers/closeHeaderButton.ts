/*
 * Builds a close item for CommonHeader's button lists, so that a caller supplies just the handler.
 */
import { AppTheme } from '@/theme/colors';

import type { HeaderButtonItem } from './CommonHeader';

export const closeHeaderButton = (onHandle: () => void, accessibilityLabel = 'Đóng'): HeaderButtonItem => ({
  id: 'close',
  isIcon: true,
  nameIcon: 'ic_close',
  colorIcon: AppTheme.colors.secondary,
  accessibilityLabel,
  onHandle,
});
