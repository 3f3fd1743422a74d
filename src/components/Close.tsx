import { AppTheme } from '@/theme/colors';

import { headerButton } from './headerButton';

export const Close = headerButton('ic_close', 'Đóng', AppTheme.colors.secondary);
