import { NavigationServices } from '@/utils/NavigationServices';

/** Opens the community thread that explains a rule, if the app's configuration names one. */
export const openRule = (id?: number) => id && NavigationServices.push('ThreadDetail', { id });
