import { getApps } from '@react-native-firebase/app';

/** In a build without Firebase's config files, each of its services throws. */
export const hasFirebase = (): boolean => getApps().length > 0;
