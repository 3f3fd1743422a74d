/*
 * Makes icon button components that share one look and differ in icon, accessible name and colour.
 * Call the factory at module level: each call returns a new component type, so calling it during a
 * render would remount the button.
 */
import { memo } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';

import { type BaseButtonProps, Button } from '@/components/buttons/Button';
import type { IconName } from '@/components/media/Icon';
import { AppSpaces } from '@/theme/sizes';

export interface HeaderButtonProps extends Omit<BaseButtonProps, 'iconName' | 'iconStyle'> {
  title?: string;
  accessibilityLabel?: string;
  tintColor?: ColorValue;
}

/** Creates a button with a fixed icon. `name` is the accessible name unless a title or label is passed. */
export const headerButton = (icon: IconName, name: string, color: ColorValue) =>
  memo(function HeaderButton({
    title,
    accessibilityLabel = title || name,
    tintColor = color,
    buttonStyle,
    ...others
  }: HeaderButtonProps) {
    // Props spread after `type` can replace it, but the icon stays fixed because it comes later.
    // An empty title falls back to `name` for the label.
    return (
      <Button
        type="clear"
        {...others}
        title={title}
        accessibilityLabel={accessibilityLabel}
        iconName={icon}
        iconStyle={{ tintColor }}
        buttonStyle={[styles.button, buttonStyle]}
      />
    );
  });

const styles = StyleSheet.create({
  button: { paddingHorizontal: AppSpaces.S16 },
});
