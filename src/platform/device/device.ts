import * as Application from 'expo-application';

/** Version name and build number, as "1.4.0" and "27". */
export const appVersion = Application.nativeApplicationVersion ?? '';
export const buildNumber = Application.nativeBuildVersion ?? '';
