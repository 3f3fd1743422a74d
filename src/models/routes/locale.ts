import type { Locale, UsingLocaleMode } from '../Locale';
import type { PermissionResult } from '../PermissionResult';

export type SelectLocation = (locale: Locale, mode: UsingLocaleMode) => void;

interface AddingLocaleParams {
  /** Absent in the onboarding, which can't be left. */
  flow?: 'AppFlow';
  /** The saved district that the picked one replaces. */
  droppedLocaleId?: number;
  /** Where to search around at first. */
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
  /** `noBelongLocale` is the district that the backend didn't find the phone in. */
  VerifyLocationScreen: { noBelongLocale?: Locale } | undefined;
};
