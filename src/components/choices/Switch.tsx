import { Platform, StyleSheet, Switch as PlatformSwitch, type SwitchProps as PlatformSwitchProps } from 'react-native';

import { AppColors } from '@/theme/colors';

export type SwitchProps = PlatformSwitchProps;

const trackColor = { false: AppColors.tertiary_grey_2, true: AppColors.primary_green };

const thumb = Platform.select<object>({
  android: { thumbColor: AppColors.primary_green },
  web: { thumbColor: AppColors.white, activeThumbColor: AppColors.white },
});

export function Switch({ disabled, style, ...others }: SwitchProps) {
  return (
    <PlatformSwitch
      trackColor={trackColor}
      {...thumb}
      {...others}
      disabled={disabled}
      style={[styles.switch, disabled && styles.disabled, style]}
    />
  );
}

const styles = StyleSheet.create({
  // iOS defaults to `flex-start`, which aligns the switch to the top of a row.
  switch: { alignSelf: 'auto', height: 32, backgroundColor: AppColors.transparent },
  // iOS already dims a disabled switch.
  disabled: { opacity: Platform.OS === 'ios' ? 1 : 0.5 },
});
