import { NavigationServices } from '@/utils/NavigationServices';

/** Whether the maintenance screen shows. When it goes, it takes along whatever was opened over it. */
export const isMaintaining = (): boolean => NavigationServices.getCurrentRoute()?.name === 'Maintaining';
