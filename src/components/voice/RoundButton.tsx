import { type ColorValue, StyleSheet } from 'react-native';

import { TouchableDebounce, type TouchableDebounceProps } from '@/components/buttons/TouchableDebounce';
import { Icon, type IconName } from '@/components/media/Icon';

interface RoundButtonProps extends Omit<TouchableDebounceProps, 'children'> {
  accessibilityLabel: string;
  icon: IconName;
  size: number;
  color: ColorValue;
  iconColor?: ColorValue;
  iconSize?: number;
}

export function RoundButton({ icon, size, color, iconColor, iconSize, style, ...others }: RoundButtonProps) {
  const shape = { width: size, height: size, borderRadius: size / 2, backgroundColor: color };
  return (
    <TouchableDebounce {...others} style={[styles.button, shape, style]}>
      <Icon icon={icon} color={iconColor} size={iconSize} />
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({ button: { alignItems: 'center', justifyContent: 'center' } });
