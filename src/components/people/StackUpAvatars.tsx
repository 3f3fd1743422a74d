import { memo } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { Avatar } from './Avatar';

export interface StackUpAvatarsProps {
  avatars?: readonly string[] | null;
  max?: number;
  size?: number;
  onPress?: () => void;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** A row of half-overlapping avatars. */
export const StackUpAvatars = memo(function StackUpAvatars({
  avatars,
  max = 4,
  size = AppSpaces.S24,
  onPress,
  accessibilityLabel = 'Thành viên',
  style,
}: StackUpAvatarsProps) {
  const shown = avatars?.slice(0, max);
  if (!shown?.length) {
    return null;
  }
  return (
    <TouchableDebounce
      accessible={!!onPress}
      accessibilityLabel={onPress && accessibilityLabel}
      disabled={!onPress}
      onPress={onPress}
      style={[{ width: ((shown.length + 1) * size) / 2, height: size }, style]}
    >
      {shown.map((uri, index) => (
        <Avatar key={index} source={{ uri }} size={size} style={[styles.avatar, { left: (index * size) / 2 }]} />
      ))}
    </TouchableDebounce>
  );
});

const styles = StyleSheet.create({
  avatar: { borderColor: AppColors.white, borderWidth: 2, position: 'absolute' },
});
