/*
 * Draws the backdrop and the panel, and turns a drag, a press beside the panel and the back button
 * into the same `onDismiss` call. It never closes itself: the parent answers by animating
 * `progress` back to 0. The panel's position adds up two shared values, the parent's `progress`
 * and the local `dragY`, so the closing slide continues from where the finger let go.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { KeyboardAvoidingContent } from '@/components/layout/KeyboardAvoidingContent';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { HANDLE_AREA_HEIGHT_PX } from './useSheetHeight';

export interface SheetPanelProps {
  /**
   * Also the distance of the slide and the measure for a drag. It must be above 0, because the
   * backdrop's opacity is divided by it.
   */
  height: number;
  /** 0 when off screen, 1 when fully open. */
  progress: SharedValue<number>;
  /**
   * When false, the drag is off and the whole content ignores touches, so nothing in a sheet that
   * is sliding out can be pressed.
   */
  isTouchable: boolean;
  closeOnDragDown: boolean;
  closeOnPressMask: boolean;
  /**
   * The container style can't change the height or the transform, which are applied after it.
   */
  customStyles?: { container?: StyleProp<ViewStyle>; draggableIcon?: StyleProp<ViewStyle> };
  /** The user dragged the panel down or pressed beside it. */
  onDismiss: () => void;
  children?: ReactNode;
}

/** Large enough that a nested list starts scrolling before the drag activates. */
const DRAG_THRESHOLD_PX = 16;
/**
 * A fling down at more than this closes the panel after even a short drag, and one up at this
 * speed or more keeps it open after a long one.
 */
const DISMISS_VELOCITY_PX_PER_S = 500;

/** The backdrop and draggable panel of a `BottomSheet`. */
export function SheetPanel({
  height,
  progress,
  isTouchable,
  closeOnDragDown,
  closeOnPressMask,
  customStyles,
  onDismiss,
  children,
}: SheetPanelProps) {
  const insets = useSafeAreaInsets();
  const dragY = useSharedValue(0);
  // Without this, the browser's back button would also pop the screen behind.
  useBackButton(onDismiss);

  // The drag starts after 16 px downwards and gives up after 16 px upwards or sideways, which
  // leaves those movements to the content. The threshold is subtracted from the movement so that
  // the panel doesn't jump when the drag starts: a finger 40 px down has moved it by 24.
  const drag = Gesture.Pan()
    .enabled(closeOnDragDown && isTouchable)
    .activeOffsetY(DRAG_THRESHOLD_PX)
    .failOffsetY(-DRAG_THRESHOLD_PX)
    .failOffsetX([-DRAG_THRESHOLD_PX, DRAG_THRESHOLD_PX])
    .onUpdate(({ translationY }) => dragY.set(Math.max(0, translationY - DRAG_THRESHOLD_PX)))
    .onEnd(({ velocityY }, isDone) => {
      const isFlungDown = velocityY > DISMISS_VELOCITY_PX_PER_S;
      const isFlungUp = velocityY <= -DISMISS_VELOCITY_PX_PER_S;
      // With a height of 300 the panel has to be more than 100 down, which is a finger movement of
      // over 116.
      const isPulledFar = dragY.get() > height / 3;
      // `isDone` is false for a drag that was cancelled; the panel then springs back, however far
      // it was pulled.
      if (isDone && (isFlungDown || (isPulledFar && !isFlungUp))) {
        // Gesture callbacks run on the UI thread, whereas `onDismiss` belongs to the JavaScript
        // thread. `dragY` keeps its value here, or the panel would jump up before sliding out.
        scheduleOnRN(onDismiss);
      } else {
        dragY.set(withSpring(0, { overshootClamping: true }));
      }
    });

  // The backdrop fades with the drag: fully open with a height of 300, a pull of 75 leaves 0.75 of
  // its opacity. The lower bound covers pulls beyond the height.
  const maskStyle = useAnimatedStyle(() => ({ opacity: progress.get() * Math.max(0, 1 - dragY.get() / height) }));
  // Halfway through the slide, with a height of 300 and a pull of 30, the panel is 150 + 30 = 180
  // below its open position.
  const panelStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - progress.get()) * height + dragY.get() }],
  }));

  return (
    <>
      <Animated.View style={[styles.mask, maskStyle]} />
      <KeyboardAvoidingContent
        // Changing `pointerEvents` would otherwise un-flatten this view and remount a field inside it.
        collapsable={false}
        // The panel's bottom safe-area padding may be covered by the keyboard.
        keyboardVerticalOffset={-insets.bottom}
        style={[{ paddingTop: insets.top }, !isTouchable && styles.untouchable]}
      >
        {closeOnPressMask ? (
          <TouchableDebounce
            noDebounce
            accessibilityLabel="Bỏ qua"
            activeOpacity={1}
            style={styles.screen}
            onPress={onDismiss}
          />
        ) : (
          <View style={styles.screen} />
        )}
        <GestureDetector gesture={drag}>
          <Animated.View style={[styles.panel, customStyles?.container, { height }, panelStyle]}>
            <View style={styles.handleArea}>
              <View style={[styles.handle, customStyles?.draggableIcon]} />
            </View>
            {children}
          </Animated.View>
        </GestureDetector>
      </KeyboardAvoidingContent>
    </>
  );
}

/**
 * The mask takes no touches; the view that fills the space above the panel does. `flexShrink` lets
 * the panel become lower than `height` when there is less room, and the hidden overflow cuts the
 * content to the rounded corners.
 */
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
  handleArea: { alignItems: 'center', height: HANDLE_AREA_HEIGHT_PX, justifyContent: 'center' },
  handle: { backgroundColor: AppColors.tertiary_grey_2, borderRadius: 3, height: 6, width: 60 },
});
