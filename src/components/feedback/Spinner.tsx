/*
 * Gives the platform's activity indicator a default size and colour; `||` also replaces a null or
 * empty colour.
 */
import { memo } from 'react';
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';

import { AppColors } from '@/theme/colors';

export type SpinnerProps = ActivityIndicatorProps;

export const Spinner = memo(function Spinner({ size = 'small', color, ...others }: SpinnerProps) {
  return <ActivityIndicator {...others} size={size} color={color || AppColors.primary_green} />;
});
