/*
 * Shows the website's "policy" page with a yellow spinner while it loads.
 */
import { AppColors } from '@/theme/colors';

import { InformationPage } from './InformationPage';

export const PrivatePolicy = () => (
  <InformationPage title="Chính sách bảo mật" page="policy" spinnerColor={AppColors.primary_yellow} />
);
