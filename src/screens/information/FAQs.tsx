/*
 * Shows the website's "faqs" page with a yellow spinner while loading.
 */
import { AppColors } from '@/theme/colors';

import { InformationPage } from './InformationPage';

export const FAQs = () => (
  <InformationPage title="Câu hỏi thường gặp" page="faqs" spinnerColor={AppColors.primary_yellow} />
);
