import { type ComponentType, type Ref, useEffect, useRef } from 'react';
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type GestureResponderEvent,
  type TouchableOpacityProps,
  type View,
} from 'react-native';

import { GestureTouchableOpacity } from '@/platform/gestures/GestureRoot';
import { Touchable } from '@/platform/touchable/Touchable';
import { AppColors } from '@/theme/colors';

export interface TouchableDebounceProps extends Omit<TouchableOpacityProps, 'onPress'> {
  onPress?: (event?: GestureResponderEvent) => void;
  /** How long further presses are ignored after one, in ms. */
  interval?: number;
  /** Fires every press, synchronously. */
  noDebounce?: boolean;
  /** Shows a spinner instead of the content and ignores presses. */
  loading?: boolean;
  loadingProps?: ActivityIndicatorProps;
  /** Use where gesture-handler captures touches before a plain touchable receives them. */
  usingGHTouchableOpacity?: boolean;
  ref?: Ref<View>;
}

const DEFAULT_INTERVAL_MS = 500;

/** The app's touchable: a double tap fires once. */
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
  const unlockTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(unlockTimer.current), []);

  const pressOnce = (event?: GestureResponderEvent) => {
    if (!onPress || isLocked.current) {
      return;
    }
    isLocked.current = true;
    try {
      onPress(event);
    } finally {
      unlockTimer.current = setTimeout(() => {
        isLocked.current = false;
      }, interval || DEFAULT_INTERVAL_MS);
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
    : Touchable;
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
