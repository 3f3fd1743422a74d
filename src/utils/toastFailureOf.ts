import { NavigationServices } from './NavigationServices';
import { showToastEx } from './showToastEx';

const NO_RESPONSE = 600;

/**
 * For a user who may be anywhere by now, where the error's message alone could be about anything. It doesn't say that
 * something has failed if only the response was lost: a bid may be binding all the same.
 */
export function toastFailureOf(name: string, { message, status = 0 }: { message?: string; status?: number }): void {
  const outcome = status >= NO_RESPONSE && message ? ':' : ' thất bại.';
  showToastEx(`${name}${outcome} ${message || 'Vui lòng thử lại.'}`, { duration: 'long' });
}

/** For a write that a watcher carries out. The screens given show its failure themselves. */
export function toastFailureOutside(
  screens: string[],
  name: string,
  error: { message?: string; status?: number },
): void {
  if (!screens.includes(NavigationServices.getCurrentRoute()?.name ?? '')) {
    toastFailureOf(name, error);
  }
}
