import { type Ref, useEffect, useRef } from 'react';
import {
  ActivityIndicator,
  type ActivityIndicatorProps,
  type GestureResponderEvent,
  type TouchableOpacityProps,
  type View,
} from 'react-native';

import { GestureTouchableOpacity } from '@/platform/gestures/GestureTouchableOpacity';
import { takePress } from '@/platform/gestures/takePress';
import { Touchable } from '@/platform/touchable/Touchable';
import { AppColors } from '@/theme/colors';

export interface TouchableDebounceProps extends Omit<TouchableOpacityProps, 'onPress'> {
  onPress?: (event?: GestureResponderEvent) => void;
  /** How long further presses are ignored after one, in ms. */
  interval?: number;
  /** Fires every press, synchronously, except the second tap of one that closed what lay there. */
  noDebounce?: boolean;
  /** Shows a spinner instead of the content and ignores presses. */
  loading?: boolean;
  loadingProps?: ActivityIndicatorProps;
  /** Use where gesture-handler captures touches before a plain touchable receives them. */
  usingGHTouchableOpacity?: boolean;
  ref?: Ref<View>;
}

const DEFAULT_INTERVAL_MS = 500;

/** The app's touchable: a double tap fires once, also where the first tap uncovers another touchable. */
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

  const press = (event?: GestureResponderEvent) => {
    if (!onPress || loading || isLocked.current || !takePress(event, isLocked)) {
      return;
    }
    const passed = usingGHTouchableOpacity ? undefined : event;
    if (noDebounce) {
      onPress(passed);
      return;
    }
    isLocked.current = true;
    requestAnimationFrame(() => {
      try {
        onPress(passed);
      } finally {
        unlockTimer.current = setTimeout(() => {
          isLocked.current = false;
        }, interval || DEFAULT_INTERVAL_MS);
      }
    });
  };

  const Control = usingGHTouchableOpacity ? GestureTouchableOpacity : Touchable;
  return (
    <Control
      accessibilityRole={onPress && 'button'}
      activeOpacity={0.6}
      aria-busy={loading || undefined}
      {...others}
      onPress={press}
    >
      {loading ? <ActivityIndicator color={AppColors.white} {...loadingProps} /> : children}
    </Control>
  );
}
