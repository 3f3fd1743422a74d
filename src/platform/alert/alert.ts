import { Alert } from 'react-native';

import type { AlertButton } from './types';

/** A native alert that only its buttons can dismiss. */
export const alert = (title: string, message: string | undefined, buttons: AlertButton[]): void =>
  Alert.alert(title, message, buttons, { cancelable: false });
