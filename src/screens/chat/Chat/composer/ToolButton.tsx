/*
 * Gives the composer's tools a common look: an icon in a touch area of fixed size, with the press
 * and loading behaviour left to the touchable.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { S_WIDTH_40 } from '@/theme/scaling';
import { AppSpaces } from '@/theme/sizes';

interface ToolButtonProps
  extends
    Pick<ComponentProps<typeof TouchableDebounce>, 'onPress' | 'loading' | 'disabled' | 'interval'>,
    Pick<ComponentProps<typeof Icon>, 'icon' | 'color'> {
  /**
   * Not drawn anywhere. It is the button's accessibility label, and so the name by which the
   * composer's tests find it.
   */
  label: string;
}

const SPINNER = { color: AppColors.primary_green };

/**
 * The remaining props are spread last and go to the touchable, while `color` tints only the icon
 * and leaves the spinner as it is.
 */
export function ToolButton({ label, icon, color, ...others }: ToolButtonProps) {
  return (
    <TouchableDebounce accessibilityLabel={label} loadingProps={SPINNER} style={styles.button} {...others}>
      <Icon icon={icon} color={color} />
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', height: AppSpaces.S48, justifyContent: 'center', width: S_WIDTH_40 },
});
