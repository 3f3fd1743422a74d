import { memo } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';

import { AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { Button, type ButtonLook } from './Button';

export interface CloseProps extends Omit<ButtonLook, 'iconName' | 'iconStyle'> {
  title?: string;
  accessibilityLabel?: string;
  tintColor?: ColorValue;
}

export const Close = memo(function Close({
  title,
  accessibilityLabel = title || 'Đóng',
  tintColor = AppTheme.colors.secondary,
  buttonStyle,
  ...others
}: CloseProps) {
  return (
    <Button
      type="clear"
      {...others}
      title={title}
      accessibilityLabel={accessibilityLabel}
      iconName="ic_close"
      iconStyle={{ tintColor }}
      buttonStyle={[styles.button, buttonStyle]}
    />
  );
});

const styles = StyleSheet.create({
  button: { paddingHorizontal: AppSpaces.S16 },
});
