/*
 * Wraps the shared `Button` as a white disc with a three-dots icon, fixing its look and label.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { Button, type ButtonProps } from '@/components/buttons/Button';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * Takes the two style types from `Button`, so they follow any change there. `buttonStyle` is
 * applied last and can override the disc's width and margin.
 */
export interface MoreButtonProps extends Pick<ButtonProps, 'buttonStyle' | 'iconStyle'> {
  onMoreActionPress: () => void;
}

export const MoreButton = memo(function MoreButton({ onMoreActionPress, buttonStyle, iconStyle }: MoreButtonProps) {
  return (
    <Button
      accessibilityLabel="Tuỳ chọn khác"
      buttonColor={AppColors.white}
      buttonStyle={[styles.disc, buttonStyle]}
      height={AppSpaces.S40}
      iconName="moreHorizontalIcon"
      iconStyle={iconStyle}
      onPress={onMoreActionPress}
    />
  );
});

const styles = StyleSheet.create({ disc: { marginRight: AppSpaces.S8, width: AppSpaces.S40 } });
