import { Alert, AppState, Platform } from 'react-native';

import type { AlertButton } from './types';

/** Shows each alert that the user hasn't answered yet on Android. The last one is on the screen. */
const unanswered: (() => void)[] = [];

/** A native alert that only its buttons can dismiss. */
export function alert(title: string, message: string | undefined, buttons: AlertButton[]): void {
  if (Platform.OS !== 'android') {
    Alert.alert(title, message, buttons, { cancelable: false });
    return;
  }

  // Android drops an alert that another one covers, or that comes while the app is in the background.
  const show = () => {
    const ownButtons = buttons.map(button => ({ ...button, onPress: () => answer(button) }));
    Alert.alert(title, message, ownButtons, { cancelable: false });
  };
  const subscription = AppState.addEventListener('change', state => {
    if (state === 'active' && unanswered.at(-1) === show) {
      show();
    }
  });
  function answer({ onPress }: AlertButton) {
    const index = unanswered.indexOf(show);
    if (index >= 0) {
      subscription.remove();
      unanswered.splice(index, 1);
      unanswered.at(-1)?.();
      onPress?.();
    }
  }

  unanswered.push(show);
  show();
}
