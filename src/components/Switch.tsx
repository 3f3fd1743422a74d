/*
 * Wraps the platform's switch in the app's colours and a transparent box 32 high.
 */
import { Platform, StyleSheet, Switch as PlatformSwitch, type SwitchProps as PlatformSwitchProps } from 'react-native';

import { AppColors } from '@/theme/colors';

export type SwitchProps = PlatformSwitchProps;

const trackColor = { false: AppColors.tertiary_grey_2, true: AppColors.primary_green };

/**
 * iOS matches no entry, so this is undefined there and spreading it adds no props.
 */
const thumb = Platform.select<object>({
  android: { thumbColor: AppColors.primary_green },
  web: { thumbColor: AppColors.white, activeThumbColor: AppColors.white },
});

export function Switch({ style, ...others }: SwitchProps) {
  // The caller's props follow the defaults, so a passed `trackColor` or `thumbColor` wins.
  return <PlatformSwitch trackColor={trackColor} {...thumb} {...others} style={[styles.switch, style]} />;
}

const styles = StyleSheet.create({ switch: { height: 32, backgroundColor: AppColors.transparent } });
