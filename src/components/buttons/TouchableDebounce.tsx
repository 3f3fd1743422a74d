import { type ComponentType, type Ref, useEffect, useRef } from 'react';
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type GestureResponderEvent,
  TouchableOpacity,
  type TouchableOpacityProps,
  type View,
} from 'react-native';

import { GestureTouchableOpacity } from '@/platform/gestures/GestureRoot';
import { AppColors } from '@/theme/colors';

export interface TouchableDebounceProps extends Omit<TouchableOpacityProps, 'onPress'> {
  onPress?: (event?: GestureResponderEvent) => void;
  /** How long further presses are ignored after one, in ms. */
  interval?: number;
  /** Every press counts, and acts within the touch itself. */
  noDebounce?: boolean;
  /** A spinner takes the place of the content, and presses are ignored. */
  loading?: boolean;
  loadingProps?: ActivityIndicatorProps;
  /** For places where the gesture system takes the touches before a plain pressable sees them. */
  usingGHTouchableOpacity?: boolean;
  ref?: Ref<View>;
}

const LOCKED = 500;

/** The app's pressable area: a double tap acts once. */
export function TouchableDebounce({
  onPress,
  interval,
  noDebounce = false,
  loading = false,
  loadingProps,
  usingGHTouchableOpacity = false,
  children,
  ...others
}: TouchableDebounceProps) {
  const isLocked = useRef(false);
  const unlocking = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(unlocking.current), []);

  const pressOnce = (event?: GestureResponderEvent) => {
    if (!onPress || isLocked.current) {
      return;
    }
    isLocked.current = true;
    try {
      onPress(event);
    } finally {
      unlocking.current = setTimeout(() => {
        isLocked.current = false;
      }, interval || LOCKED);
    }
  };

  const press = (event?: GestureResponderEvent) => {
    if (loading) {
      return;
    }
    if (noDebounce) {
      onPress?.(event);
    } else {
      requestAnimationFrame(() => pressOnce(event));
    }
  };

  const Pressable = usingGHTouchableOpacity
    ? (GestureTouchableOpacity as ComponentType<TouchableOpacityProps>)
    : TouchableOpacity;
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      activeOpacity={0.6}
      aria-busy={loading || undefined}
      {...others}
      onPress={usingGHTouchableOpacity ? () => press() : press}
    >
      {loading ? <ActivityIndicator color={AppColors.white} {...loadingProps} /> : children}
    </Pressable>
  );
}
