/*
 * Draws what stands beside a field's text: a named image from `iconsPNG`, pressable if it has a
 * handler, or an element supplied by the caller.
 */
import type { ReactElement } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { iconsPNG } from '@/assets/iconsPNG';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { AppSpaces } from '@/theme/sizes';

import { keepFocusProps } from './fieldParts';

/**
 * A name is looked up in `iconsPNG`; an element is used as it is.
 */
export type FieldIcon = keyof typeof iconsPNG | ReactElement;

interface SideIconProps {
  icon: FieldIcon;
  /**
   * The accessible name of a pressable icon.
   */
  label?: string;
  /** Without it the icon is an ornament. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
}

/** An icon at the left or right end of a field. */
export function SideIcon({ icon, label, onPress, style, iconStyle }: SideIconProps) {
  // A ready element brings its own behaviour, so the label, handler and styles given here are not
  // applied to it.
  if (typeof icon !== 'string') {
    return icon;
  }
  // Without a handler the icon is disabled and hidden as an accessible element, so a screen reader
  // doesn't offer a button that does nothing.
  return (
    <TouchableDebounce
      accessibilityLabel={label}
      accessible={!!onPress}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.icon, style]}
      {...keepFocusProps}
    >
      <Icon color={null} icon={iconsPNG[icon]} style={iconStyle} />
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({ icon: { paddingHorizontal: AppSpaces.S8 } });
