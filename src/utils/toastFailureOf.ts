import { NavigationServices } from './NavigationServices';
import { showToastEx } from './showToastEx';

/** For a user who may be anywhere by now, where the error's message alone could be about anything. */
export const toastFailureOf = (name: string, { message }: { message?: string }): void =>
  showToastEx(`${name} thất bại. ${message || 'Vui lòng thử lại.'}`, { duration: 'long' });

/** For a write that a watcher carries out. The screens given show its failure themselves. */
export function toastFailureOutside(screens: string[], name: string, error: { message?: string }): void {
  if (!screens.includes(NavigationServices.getCurrentRoute()?.name ?? '')) {
    toastFailureOf(name, error);
  }
}
