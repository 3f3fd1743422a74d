import { Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import type { OverWindowProps } from './types';

/** Renders above everything, including natively presented screens and sheets on iOS. */
export const OverWindow = ({ isModal, children }: OverWindowProps) =>
  Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={isModal}>{children}</FullWindowOverlay>
  ) : (
    children
  );
