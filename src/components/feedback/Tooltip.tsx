/*
 * Shows a text bubble with an arrow and asks its parent to remove it when the time is up or on a
 * press. It keeps no visibility state: it stays until the parent stops rendering it.
 */
import { useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface TooltipProps {
  text: string;
  visibleMs: number;
  /** Called when the time is up or the bubble is pressed. */
  onHide: () => void;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

/** A bubble whose arrow points at the control under its left end. */
export function Tooltip({ text, visibleMs, onHide, color = AppColors.primary_green, style }: TooltipProps) {
  // Lets the timer call the current `onHide` without depending on it. A parent that passes a new
  // function on each render would otherwise restart the countdown.
  const hide = useEffectEvent(onHide);
  useEffect(() => {
    const timer = setTimeout(() => hide(), visibleMs);
    // Stops the timer on unmount. A changed `visibleMs` also lands here and then starts a full new
    // countdown.
    return () => clearTimeout(timer);
  }, [visibleMs]);

  return (
    <TouchableDebounce
      noDebounce
      accessibilityRole={undefined}
      activeOpacity={1}
      style={[styles.bubble, { backgroundColor: color }, style]}
      onPress={onHide}
    >
      <Text style={styles.text}>{text}</Text>
      <View style={[styles.arrow, { borderTopColor: color }]} />
    </TouchableDebounce>
  );
}

/**
 * The arrow is a box without content whose borders form a triangle: the sides are transparent and
 * the top one has the bubble's colour. It is twice as wide as it is high, and the negative
 * `bottom` hangs it under the bubble.
 */
const ARROW_PX = AppSpaces.S8;

const styles = StyleSheet.create({
  bubble: {
    borderRadius: AppSpaces.S8,
    marginBottom: AppSpaces.S14,
    paddingHorizontal: AppSpaces.S12,
    paddingVertical: AppSpaces.S8,
  },
  text: { color: AppColors.white, fontSize: FSize.S12, textAlign: 'center' },
  arrow: {
    borderLeftColor: AppColors.transparent,
    borderLeftWidth: ARROW_PX,
    borderRightColor: AppColors.transparent,
    borderRightWidth: ARROW_PX,
    borderTopWidth: ARROW_PX,
    bottom: -ARROW_PX,
    left: AppSpaces.S12,
    position: 'absolute',
  },
});
