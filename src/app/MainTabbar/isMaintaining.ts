import { NavigationServices } from '@/utils/NavigationServices';

/** Whether the maintenance screen is showing. Leaving it also closes any screen opened over it. */
export const isMaintaining = (): boolean => NavigationServices.getCurrentRoute()?.name === 'Maintaining';
