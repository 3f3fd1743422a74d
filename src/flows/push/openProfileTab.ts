/*
 * Pops the stack to its first screen and, 600 ms later, navigates to the profile tab.
 */
import { StackActions } from '@react-navigation/native';

import { NavigationServices } from '@/utils/NavigationServices';

const OPEN_PROFILE_DELAY_MS = 600;

/** Closes the screens over the tabs first. */
export function openProfileTab(): void {
  NavigationServices.dispatch(StackActions.popToTop());
  setTimeout(() => NavigationServices.navigate('ProfileTab'), OPEN_PROFILE_DELAY_MS);
}
