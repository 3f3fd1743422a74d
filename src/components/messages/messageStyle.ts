import { AppColors } from '@/theme/colors';

export const SPACING_VALUE = {
  SPACING_SIZE_HOR: 12,
  SPACING_SIZE: 16,
  /** Above a message that follows one of the same sender. */
  SPACING_MESSAGE_SAME: 5,
  SPACING_MESSAGE_DIFF: 16,
  BORDER_RADIUS: 16,
} as const;

export const FONTSIZE_MESSAGE = 16;

export const dateFormat = 'DD/MM/YYYY';
export const timeFormat = 'HH:mm';

export interface MessageTheme {
  /** The bubble. */
  primaryColor: string;
  /** Its text. */
  secondaryColor: string;
  /** The time and sending labels. */
  tertiaryColor: string;
}

export const selfTheme: MessageTheme = {
  primaryColor: AppColors.primary_yellow,
  secondaryColor: AppColors.black,
  tertiaryColor: AppColors.tertiary_grey,
};

export const guestTheme: MessageTheme = { ...selfTheme, primaryColor: AppColors.tertiary_grey_3 };
