import { BackHandler } from 'react-native';

/** Android's back button asks the latest handler first, until one has dealt with it. Returns the handler's end. */
export function onBackButton(handler: () => boolean): () => void {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}

/** What the button does where no handler wants it: on phones the navigation sees to it. */
export const onUnusedBackButton = (goBack: () => void): void => void goBack;
