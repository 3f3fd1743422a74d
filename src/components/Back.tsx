import { memo } from 'react';
import { type ColorValue, StyleSheet } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { Button, type ButtonLook } from './Button';

export interface BackProps extends Omit<ButtonLook, 'iconName' | 'iconStyle'> {
  title?: string;
  accessibilityLabel?: string;
  tintColor?: ColorValue;
}

export const Back = memo(function Back({
  title,
  accessibilityLabel = title || 'Quay lại',
  tintColor = AppColors.black,
  buttonStyle,
  ...others
}: BackProps) {
  return (
    <Button
      type="clear"
      {...others}
      title={title}
      accessibilityLabel={accessibilityLabel}
      iconName="arrow_back"
      iconStyle={{ tintColor }}
      buttonStyle={[styles.button, buttonStyle]}
    />
  );
});

const styles = StyleSheet.create({
  button: { paddingHorizontal: AppSpaces.S16 },
});
