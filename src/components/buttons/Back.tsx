/*
 * Makes the back button for headers, a black arrow labelled "Quay lại".
 */
import { headerButton } from '@/components/headers/headerButton';
import { AppColors } from '@/theme/colors';

export const Back = headerButton('arrow_back', 'Quay lại', AppColors.black);
