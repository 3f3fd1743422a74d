import type { RouteName } from '@/models/routes';

/** The screens on which an identity check is prepared. */
export const PREPARING_SCREENS: RouteName[] = ['VerifyID', 'ChooseTypeOfDocument', 'TakeImageToVerify'];
