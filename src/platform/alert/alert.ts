import { Alert } from 'react-native';

import type { AlertButton } from './types';

/** The system's own dialog; only its buttons close it. */
export const alert = (title: string, message: string | undefined, buttons: AlertButton[]): void =>
  Alert.alert(title, message, buttons, { cancelable: false });
