import type { RouteParams } from '@/models/routes';
import { NavigationServices } from '@/utils/NavigationServices';

/** Opens the camera screen; with `replace`, in place of the current screen. */
export function openTakePhotos(params: RouteParams['TakePhotos'], replace?: boolean): void {
  NavigationServices[replace ? 'replace' : 'navigate']('TakePhotos', { ...params });
}
