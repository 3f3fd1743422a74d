import { AppColors } from '@/theme/colors';

import { headerButton } from './headerButton';

export const Back = headerButton('arrow_back', 'Quay lại', AppColors.black);
