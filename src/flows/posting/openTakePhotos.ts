import type { RouteParams } from '@/models/routes';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens the app's camera, with `replace` in place of the screen on show. */
export function openTakePhotos(params: RouteParams['TakePhotos'], replace?: boolean): void {
  NavigationServices[replace ? 'replace' : 'navigate']('TakePhotos', { ...params });
}
