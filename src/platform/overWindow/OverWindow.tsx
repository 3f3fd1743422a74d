import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { OverWindowProps } from './types';

/** Over everything: on iOS a screen or sheet that the phone itself presents lies over all else that the app draws. */
export const OverWindow = ({ isModal, children }: OverWindowProps) =>
  Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{children}</FullWindowOverlay>
  ) : (
    children
  );
