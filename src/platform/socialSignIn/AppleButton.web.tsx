import { Image, StyleSheet, TouchableOpacity } from 'react-native';

import { IconsAsset } from '@/assets/IconsAsset';

import { takePress } from '../gestures/takePress';

import type { AppleButtonProps } from './AppleButton';

export function AppleButton({ onPress, ...props }: AppleButtonProps) {
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.6}
      {...props}
      onPress={event => takePress(event) && onPress()}
    >
      <Image source={IconsAsset.appleid_button()} style={styles.icon} />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ icon: { height: '100%', width: '100%' } });
