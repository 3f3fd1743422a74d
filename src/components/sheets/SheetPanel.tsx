import type { ReactNode } from 'react';
import { Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { KeyboardAvoidingContent } from '@/components/layout/KeyboardAvoidingContent';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { HANDLE_STRIP } from './useSheetHeight';

export interface SheetPanelProps {
  height: number;
  /** From 0, below the screen, to 1, at its place. */
  risen: SharedValue<number>;
  isTouchable: boolean;
  closeOnDragDown: boolean;
  closeOnPressMask: boolean;
  customStyles?: { container?: StyleProp<ViewStyle>; draggableIcon?: StyleProp<ViewStyle> };
  /** The user dragged the panel down or pressed beside it. */
  onDismiss: () => void;
  children?: ReactNode;
}

/** Long enough that a list inside starts to scroll before the panel would follow the finger. */
const DRAG_START = 16;
const FLICK = 500;

/** What a `BottomSheet` shows: the mask and the panel, which follows the finger down. */
export function SheetPanel({
  height,
  risen,
  isTouchable,
  closeOnDragDown,
  closeOnPressMask,
  customStyles,
  onDismiss,
  children,
}: SheetPanelProps) {
  const insets = useSafeAreaInsets();
  const dragged = useSharedValue(0);
  // In a browser the screen behind would go back as well.
  useBackButton(onDismiss);

  const drag = Gesture.Pan()
    .enabled(closeOnDragDown && isTouchable)
    .activeOffsetY(DRAG_START)
    .failOffsetY(-DRAG_START)
    .failOffsetX([-DRAG_START, DRAG_START])
    .onUpdate(({ translationY }) => dragged.set(Math.max(0, translationY - DRAG_START)))
    .onEnd(({ velocityY }, isDone) => {
      if (isDone && (velocityY > FLICK || (velocityY > -FLICK && dragged.get() > height / 3))) {
        scheduleOnRN(onDismiss);
      } else {
        dragged.set(withSpring(0, { overshootClamping: true }));
      }
    });

  const maskStyle = useAnimatedStyle(() => ({ opacity: risen.get() * Math.max(0, 1 - dragged.get() / height) }));
  const panelStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - risen.get()) * height + dragged.get() }],
  }));

  return (
    <>
      <Animated.View style={[styles.mask, maskStyle]} />
      <KeyboardAvoidingContent
        // The panel's own space for the phone's edge may go behind the keyboard.
        keyboardVerticalOffset={-insets.bottom}
        style={[{ paddingTop: insets.top }, !isTouchable && styles.untouchable]}
      >
        {closeOnPressMask ? (
          <Pressable accessibilityLabel="Bỏ qua" accessibilityRole="button" style={styles.screen} onPress={onDismiss} />
        ) : (
          <View style={styles.screen} />
        )}
        <GestureDetector gesture={drag}>
          <Animated.View style={[styles.panel, customStyles?.container, { height }, panelStyle]}>
            <View style={styles.strip}>
              <View style={[styles.handle, customStyles?.draggableIcon]} />
            </View>
            {children}
          </Animated.View>
        </GestureDetector>
      </KeyboardAvoidingContent>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  untouchable: { pointerEvents: 'none' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.black_04, pointerEvents: 'none' },
  panel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S32,
    borderTopRightRadius: AppSpaces.S32,
    flexShrink: 1,
    overflow: 'hidden',
  },
  strip: { alignItems: 'center', height: HANDLE_STRIP, justifyContent: 'center' },
  handle: { backgroundColor: AppColors.tertiary_grey_2, borderRadius: 3, height: 6, width: 60 },
});
