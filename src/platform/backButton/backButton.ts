import { BackHandler } from 'react-native';

/** Handlers run newest first until one returns true. Returns an unsubscribe function. */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** Sets the fallback for unhandled back presses. A no-op on phones, where the navigator handles them. */
export const onUnhandledBackButton = (goBack: () => void): void => void goBack;
