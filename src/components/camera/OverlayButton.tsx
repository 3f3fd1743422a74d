/*
 * Draws an icon-only `Button` over a picture, with fixed colours and size and no state of its own.
 */
import { StyleSheet } from 'react-native';

import { Button } from '@/components/buttons/Button';
import type { IconName } from '@/components/media/Icon';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface OverlayButtonProps {
  icon: IconName;
  /**
   * Goes to the accessibility label, not to visible text, so it has to say what the icon means.
   */
  label: string;
  onPress: () => void;
}

/** A round white button over a photo or the camera's picture. */
export const OverlayButton = ({ icon, label, onPress }: OverlayButtonProps) => (
  <Button
    accessibilityLabel={label}
    buttonColor={AppColors.white}
    buttonStyle={styles.button}
    height={AppSpaces.S40}
    hitSlop={AppSpaces.S4}
    iconName={icon}
    onPress={onPress}
  />
);

/**
 * Must equal the `height` prop, or the button is no longer as wide as it is high.
 */
const styles = StyleSheet.create({ button: { width: AppSpaces.S40 } });
