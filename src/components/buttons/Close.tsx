/*
 * Makes the close button for headers, in the theme's secondary colour.
 */
import { headerButton } from '@/components/headers/headerButton';
import { AppTheme } from '@/theme/colors';

export const Close = headerButton('ic_close', 'Đóng', AppTheme.colors.secondary);
