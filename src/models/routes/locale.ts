import type { Locale, UsingLocaleMode } from '../Locale';
import type { PermissionResult } from '../PermissionResult';

export type SelectLocation = (locale: Locale, mode: UsingLocaleMode) => void;

interface AddingLocaleParams {
  /** Absent during onboarding, where the screen can't be dismissed. */
  flow?: 'AppFlow';
  /** The saved district that the picked one replaces. */
  droppedLocaleId?: number;
  /** The initial centre of the search. */
  location?: { lat: number; lng: number };
}

export type LocaleRoutes = {
  AddingLocale: AddingLocaleParams | undefined;
  InitializingStack: { onSelectLocation: SelectLocation };
  LocaleManagement: undefined;
  OnBoardingLocationPermission2:
    { permissionStatus?: PermissionResult; onPermissionChange?: (status: PermissionResult) => void } | undefined;
  OnboardLocaleStack: undefined;
  OnboardPickLocale: AddingLocaleParams | undefined;
  SelectHomeLocale: undefined;
  /** `noBelongLocale` is the district whose verification failed because the device is outside it. */
  VerifyLocationScreen: { noBelongLocale?: Locale } | undefined;
};
