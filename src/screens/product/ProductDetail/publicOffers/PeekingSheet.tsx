/*
 * Draws a two-state bottom sheet whose position comes from one shared value, progress. The parent
 * owns isOpen: handle calls, presses outside, the back button and finished drags all report
 * through onOpenChange, and an effect animates progress to the isOpen that comes back. During a
 * drag the gesture writes progress directly, without a React render. The mask's opacity and the
 * panel's offset are both derived from it, so they stay in step.
 */
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';

import { TouchableDebounce } from '@/components/CommonComponents';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/**
 * Both calls just request a change through onOpenChange; the sheet moves once the parent passes
 * the new isOpen.
 */
export interface PeekingSheetRef {
  open: () => void;
  close: () => void;
}

interface PeekingSheetProps {
  ref?: Ref<PeekingSheetRef>;
  /** Stays visible while the sheet is collapsed, and drags it. */
  header: ReactNode;
  headerHeight: number;
  isOpen: boolean;
  /**
   * Also called after a drag that ends in the state it began in, so it must tolerate an unchanged
   * value.
   */
  onOpenChange: (isOpen: boolean) => void;
  onHeaderLayout: ViewProps['onLayout'];
  children: ReactNode;
}

const TOP_GAP_PX = 84;
const SLIDE_MS = 250;
const DRAG_THRESHOLD_PX = 8;
/** How far ahead a fling is projected to choose where the sheet comes to rest. */
const FLING_S = 0.25;

/** A sheet at the bottom of its parent that rests either collapsed to its header or expanded. */
export function PeekingSheet(props: PeekingSheetProps) {
  const { ref, header, headerHeight, isOpen, onOpenChange, onHeaderLayout, children } = props;
  const insets = useSafeAreaInsets();
  const windowHeight = useWindowDimensions().height;
  // The window height less the bottom inset stands in until onLayout reports the parent's real
  // height.
  const [parentHeight, setParentHeight] = useState(windowHeight - insets.bottom);
  const height = parentHeight - insets.top - TOP_GAP_PX;
  // The distance between the two resting places. With a parent of 800, a top inset of 46 and a
  // header of 170, height is 670 and travel 500.
  const travel = height - headerHeight;
  // 0 when collapsed, 1 when expanded.
  const progress = useSharedValue(0);
  const progressAtTouch = useSharedValue(0);

  const close = () => onOpenChange(false);
  // No dependency list, so the handle is rebuilt at each render and calls the current
  // onOpenChange.
  useImperativeHandle(ref, () => ({ open: () => onOpenChange(true), close }));
  useEffect(() => progress.set(withTiming(Number(isOpen), { duration: SLIDE_MS })), [isOpen, progress]);

  const drag = Gesture.Pan()
    .activeOffsetY([-DRAG_THRESHOLD_PX, DRAG_THRESHOLD_PX])
    .onStart(() => progressAtTouch.set(progress.get()))
    .onUpdate(({ translationY }) =>
      progress.set(Math.min(1, Math.max(0, progressAtTouch.get() - translationY / travel))),
    )
    .onEnd(({ velocityY }) => {
      // Dragging up gives a negative velocity. With travel 500, progress 0.4 and velocity -400,
      // the projection is 0.4 + 100 / 500 = 0.6, so the sheet opens.
      const opens = progress.get() - (velocityY * FLING_S) / travel > 0.5;
      // The effect on isOpen doesn't run when the drag ends in its starting state, so the sheet
      // has to be settled here too.
      progress.set(withTiming(opens ? 1 : 0, { duration: SLIDE_MS }));
      scheduleOnRN(onOpenChange, opens);
    });

  const maskStyle = useAnimatedStyle(() => ({ opacity: progress.get() }));
  const panelStyle = useAnimatedStyle(() => ({ transform: [{ translateY: (1 - progress.get()) * travel }] }));

  return (
    <View style={styles.layer} onLayout={({ nativeEvent }) => setParentHeight(nativeEvent.layout.height)}>
      <Animated.View style={[styles.mask, maskStyle]} />
      {isOpen && <Dismisser onDismiss={close} />}
      <Animated.View style={[styles.panel, { height }, panelStyle]}>
        <GestureHandlerRootView style={{ height: headerHeight }}>
          <GestureDetector gesture={drag}>
            <View collapsable={false} style={styles.header} onLayout={onHeaderLayout}>
              <View style={styles.handle} />
              {header}
            </View>
          </GestureDetector>
        </GestureHandlerRootView>
        <View aria-hidden={!isOpen} collapsable={false} style={styles.fill}>
          {children}
        </View>
      </Animated.View>
    </View>
  );
}

/**
 * Mounted just while the sheet is open, so the back button is taken over for that time alone. It
 * comes before the panel in the layer, so touches on the panel don't reach it.
 */
function Dismisser({ onDismiss }: { onDismiss: () => void }) {
  useBackButton(onDismiss);
  return (
    <TouchableDebounce
      noDebounce
      accessibilityLabel="Thu gọn"
      activeOpacity={1}
      style={styles.outside}
      onPress={onDismiss}
    />
  );
}

/**
 * The layer lets touches through to the page beneath and clips the part of the panel pushed below
 * the bottom edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  layer: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', overflow: 'hidden', pointerEvents: 'box-none' },
  mask: { ...StyleSheet.absoluteFill, backgroundColor: AppColors.black_04, pointerEvents: 'none' },
  outside: StyleSheet.absoluteFill,
  panel: {
    backgroundColor: AppColors.white,
    borderTopLeftRadius: AppSpaces.S24,
    borderTopRightRadius: AppSpaces.S24,
    boxShadow: '0 -2px 12px rgba(0, 0, 0, 0.12)',
  },
  header: { flex: 1, userSelect: 'none' },
  handle: {
    alignSelf: 'center',
    backgroundColor: AppColors.tertiary_grey_2,
    borderRadius: AppSpaces.S2,
    height: AppSpaces.S4,
    marginTop: AppSpaces.S8,
    width: AppSpaces.S40,
  },
});
