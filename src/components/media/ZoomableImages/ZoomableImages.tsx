import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AppSpaces } from '@/theme/sizes';
import { FITTED, zoomAround } from '@/utils/zoom';

import { useDesktopControls } from './useDesktopControls';
import { keepInView } from './zoom';
import { ZoomableImage } from './ZoomableImage';

export interface ZoomableImagesProps {
  imageUrls: string[];
  position: number;
  onChangePosition: (position: number) => void;
  /** Called when the user swipes the image off the screen. */
  onCancel: () => void;
}

const DOUBLE_TAP_SCALE = 2.5;
const SLIDE = { duration: 300, easing: Easing.out(Easing.cubic) };
/** A swipe faster than this changes the page, however short it is. */
const FLICK_VELOCITY_PX_PER_S = 300;
const DISMISS_THRESHOLD = { distancePx: 120, velocityPxPerS: 900 };
/** After release, a zoomed image moves on by its velocity times this. */
const GLIDE_S = 0.1;
const GAP_PX = AppSpaces.S16;

/** Image pager: swipe to page, pinch or double-tap to zoom, swipe up or down to close. */
export function ZoomableImages({ imageUrls, position, onChangePosition, onCancel }: ZoomableImagesProps) {
  const { width, height: windowHeight } = useWindowDimensions();
  // On Android the window height excludes the system bars, but the images extend behind them.
  const [height, setHeight] = useState(windowHeight);
  const step = width + GAP_PX;
  const last = Math.max(imageUrls.length - 1, 0);

  /** The index of the centered image, fractional while paging. */
  const pageOffset = useSharedValue(position);
  /** The index that the pager is at or animating to; the `position` prop follows a moment later. */
  const current = useSharedValue(position);
  const dragY = useSharedValue(0);
  const zoom = useSharedValue(FITTED);
  /** The index that `zoom` applies to, so that a zoomed image shrinks while it slides away. */
  const zoomedIndex = useSharedValue(position);
  const ratios = useSharedValue<Record<number, number>>({});
  /** The state at the start of the latest gesture. */
  const gestureStart = useSharedValue({ ...FITTED, by: 'pan', pageOffset: position, focusX: 0, focusY: 0 });

  const begin = (by: 'pan' | 'lift' | 'pinch' | 'tap', focusX = 0, focusY = 0) => {
    'worklet';
    if (zoomedIndex.get() !== current.get()) {
      zoomedIndex.set(current.get());
      zoom.set(FITTED);
    }
    gestureStart.set({ ...zoom.get(), by, pageOffset: pageOffset.get(), focusX, focusY });
  };

  const clampZoom = (wanted: typeof FITTED) => {
    'worklet';
    return keepInView(wanted, { width, height }, ratios.get()[current.get()]);
  };

  const slideTo = (wanted: number) => {
    'worklet';
    const target = Math.min(Math.max(wanted, 0), last);
    pageOffset.set(withTiming(target, SLIDE));
    if (target !== current.get()) {
      current.set(target);
      zoom.set(withTiming(FITTED, SLIDE));
      scheduleOnRN(onChangePosition, target);
    }
  };

  const snapBack = () => {
    'worklet';
    slideTo(current.get());
    dragY.set(withTiming(0, SLIDE));
  };

  const pan = Gesture.Pan()
    .withTestId('pictures')
    .maxPointers(1)
    .onBegin(({ x, y }) => begin('pan', x, y))
    .onStart(({ x, y }) => {
      const { focusX, focusY } = gestureStart.get();
      begin(zoom.get().scale === 1 && Math.abs(y - focusY) > Math.abs(x - focusX) ? 'lift' : 'pan', x, y);
    })
    .onUpdate(({ translationX, translationY }) => {
      const start = gestureStart.get();
      if (start.by === 'lift') {
        dragY.set(translationY);
      }
      if (start.by !== 'pan') {
        return;
      }
      const wanted = { scale: start.scale, x: start.x + translationX, y: start.y + translationY };
      const allowed = clampZoom(wanted);
      zoom.set(allowed);
      // Movement beyond the image's edge scrolls the pager.
      const moved = start.pageOffset - (wanted.x - allowed.x) / step;
      const end = Math.min(Math.max(moved, 0), last);
      pageOffset.set(end + (moved - end) / 3);
    })
    .onEnd(({ translationY, velocityX, velocityY }, success) => {
      const start = gestureStart.get();
      if (!success || start.by === 'pinch') {
        // A second finger turned the drag into a pinch.
        snapBack();
        return;
      }
      const { scale, x, y } = zoom.get();
      const moved = pageOffset.get() - start.pageOffset;
      if (start.by === 'lift') {
        if (
          Math.abs(translationY) > DISMISS_THRESHOLD.distancePx ||
          Math.abs(velocityY) > DISMISS_THRESHOLD.velocityPxPerS
        ) {
          dragY.set(withTiming(Math.sign(translationY) * height, SLIDE));
          scheduleOnRN(onCancel);
        } else {
          snapBack();
        }
      } else if (!moved) {
        zoom.set(withTiming(clampZoom({ scale, x: x + velocityX * GLIDE_S, y: y + velocityY * GLIDE_S }), SLIDE));
      } else if (scale === 1 && Math.abs(velocityX) > FLICK_VELOCITY_PX_PER_S) {
        // A flick back towards the start keeps the current page.
        slideTo(current.get() + (moved * velocityX < 0 ? Math.sign(moved) : 0));
      } else {
        slideTo(Math.round(pageOffset.get()));
      }
    });

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      begin('pinch', focalX - width / 2, focalY - height / 2);
      snapBack();
    })
    .onUpdate(({ scale, focalX, focalY }) => {
      const { by, focusX, focusY, ...start } = gestureStart.get();
      if (by !== 'pinch') {
        return;
      }
      const grown = zoomAround(start, start.scale * scale, focusX, focusY);
      const moved = { x: focalX - width / 2 - focusX, y: focalY - height / 2 - focusY };
      zoom.set(clampZoom({ scale: grown.scale, x: grown.x + moved.x, y: grown.y + moved.y }));
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onStart(({ x, y }) => {
      begin('tap');
      const isEnlarged = zoom.get().scale > 1;
      const enlarged = zoomAround(FITTED, DOUBLE_TAP_SCALE, x - width / 2, y - height / 2);
      zoom.set(withTiming(isEnlarged ? FITTED : clampZoom(enlarged), SLIDE));
    });

  useDesktopControls({
    onStep: by => slideTo(current.get() + by),
    onZoom: (factor, x, y) => {
      begin('tap');
      zoom.set(clampZoom(zoomAround(zoom.get(), zoom.get().scale * factor, x - width / 2, y - height / 2)));
    },
    onCancel,
  });

  const row = useAnimatedStyle(() => ({
    opacity: 1 - Math.abs(dragY.get()) / height,
    transform: [{ translateX: -pageOffset.get() * step }, { translateY: dragY.get() }],
  }));

  return (
    <GestureDetector gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan))}>
      <View
        accessible
        accessibilityRole={last ? 'adjustable' : 'image'}
        accessibilityLabel="Ảnh"
        aria-live="polite"
        aria-valuetext={`${position + 1}/${imageUrls.length}`}
        accessibilityActions={[{ name: 'decrement' }, { name: 'increment' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          slideTo(current.get() + (nativeEvent.actionName === 'increment' ? 1 : -1))
        }
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.viewer}
      >
        <Animated.View style={[styles.row, row]}>
          {[position - 1, position, position + 1].map(
            index =>
              index in imageUrls && (
                <View key={index} style={[styles.page, { width, left: index * step }]}>
                  <ZoomableImage
                    uri={imageUrls[index]}
                    index={index}
                    zoom={zoom}
                    zoomedIndex={zoomedIndex}
                    onLoad={ratio => ratios.set({ ...ratios.get(), [index]: ratio })}
                  />
                </View>
              ),
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  viewer: StyleSheet.absoluteFill,
  // Stops the browser's native image dragging.
  row: { flex: 1, pointerEvents: 'none' },
  page: { bottom: 0, position: 'absolute', top: 0 },
});
