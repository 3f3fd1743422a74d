import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AppSpaces } from '@/theme/sizes';
import { FITTED, zoomAround } from '@/utils/zoom';

import { useDeskControls } from './useDeskControls';
import { keepInView } from './zoom';
import { ZoomablePicture } from './ZoomablePicture';

export interface ZoomablePicturesProps {
  imageUrls: string[];
  position: number;
  onChangePosition: (position: number) => void;
  /** The user threw the picture off the screen. */
  onCancel: () => void;
}

const DOUBLE_TAP_SCALE = 2.5;
const SLIDE = { duration: 300, easing: Easing.out(Easing.cubic) };
/** In px a second: a flick turns the page however short it is. */
const FLICK = 300;
const THROWN = { distance: 120, speed: 900 };
/** How many seconds of its speed a picture glides on. */
const GLIDE = 0.1;
const GAP = AppSpaces.S16;

/** Pictures side by side: swipe, pinch, tap twice, or throw one up or down to close. */
export function ZoomablePictures({ imageUrls, position, onChangePosition, onCancel }: ZoomablePicturesProps) {
  const { width, height: windowHeight } = useWindowDimensions();
  // Android leaves its bars out of the window's height, but the pictures go behind them.
  const [height, setHeight] = useState(windowHeight);
  const step = width + GAP;
  const last = Math.max(imageUrls.length - 1, 0);

  /** Which picture stands in the middle, with fractions on the way to the next. */
  const place = useSharedValue(position);
  /** Where the row stands or is on its way to; `position` follows a moment later. */
  const current = useSharedValue(position);
  const lift = useSharedValue(0);
  const zoom = useSharedValue(FITTED);
  /** The picture that `zoom` is of: a picture left enlarged shrinks while it slides away. */
  const zoomed = useSharedValue(position);
  const ratios = useSharedValue<Record<number, number>>({});
  /** What the latest gesture found when it began. */
  const before = useSharedValue({ ...FITTED, by: 'pan', place: position, focusX: 0, focusY: 0 });

  const begin = (by: 'pan' | 'lift' | 'pinch' | 'tap', focusX = 0, focusY = 0) => {
    'worklet';
    if (zoomed.get() !== current.get()) {
      zoomed.set(current.get());
      zoom.set(FITTED);
    }
    before.set({ ...zoom.get(), by, place: place.get(), focusX, focusY });
  };

  const inView = (wanted: typeof FITTED) => {
    'worklet';
    return keepInView(wanted, { width, height }, ratios.get()[current.get()]);
  };

  const slideTo = (wanted: number) => {
    'worklet';
    const target = Math.min(Math.max(wanted, 0), last);
    place.set(withTiming(target, SLIDE));
    if (target !== current.get()) {
      current.set(target);
      zoom.set(withTiming(FITTED, SLIDE));
      scheduleOnRN(onChangePosition, target);
    }
  };

  const stay = () => {
    'worklet';
    slideTo(current.get());
    lift.set(withTiming(0, SLIDE));
  };

  const pan = Gesture.Pan()
    .withTestId('pictures')
    .maxPointers(1)
    .onBegin(({ x, y }) => begin('pan', x, y))
    .onStart(({ x, y }) => {
      const { focusX, focusY } = before.get();
      begin(zoom.get().scale === 1 && Math.abs(y - focusY) > Math.abs(x - focusX) ? 'lift' : 'pan', x, y);
    })
    .onUpdate(({ translationX, translationY }) => {
      const start = before.get();
      if (start.by === 'lift') {
        lift.set(translationY);
      }
      if (start.by !== 'pan') {
        return;
      }
      const wanted = { scale: start.scale, x: start.x + translationX, y: start.y + translationY };
      const allowed = inView(wanted);
      zoom.set(allowed);
      // What the picture can't move any more moves the row.
      const moved = start.place - (wanted.x - allowed.x) / step;
      const end = Math.min(Math.max(moved, 0), last);
      place.set(end + (moved - end) / 3);
    })
    .onEnd(({ translationY, velocityX, velocityY }, isDone) => {
      const start = before.get();
      if (!isDone || start.by === 'pinch') {
        // A second finger came down: the user wants to pinch.
        stay();
        return;
      }
      const { scale, x, y } = zoom.get();
      const moved = place.get() - start.place;
      if (start.by === 'lift') {
        if (Math.abs(translationY) > THROWN.distance || Math.abs(velocityY) > THROWN.speed) {
          lift.set(withTiming(Math.sign(translationY) * height, SLIDE));
          scheduleOnRN(onCancel);
        } else {
          stay();
        }
      } else if (!moved) {
        zoom.set(withTiming(inView({ scale, x: x + velocityX * GLIDE, y: y + velocityY * GLIDE }), SLIDE));
      } else if (scale === 1 && Math.abs(velocityX) > FLICK) {
        // Flicked back where it came from, the row stays.
        slideTo(current.get() + (moved * velocityX < 0 ? Math.sign(moved) : 0));
      } else {
        slideTo(Math.round(place.get()));
      }
    });

  const pinch = Gesture.Pinch()
    .onStart(({ focalX, focalY }) => {
      begin('pinch', focalX - width / 2, focalY - height / 2);
      stay();
    })
    .onUpdate(({ scale, focalX, focalY }) => {
      const { by, focusX, focusY, ...start } = before.get();
      if (by !== 'pinch') {
        return;
      }
      const grown = zoomAround(start, start.scale * scale, focusX, focusY);
      const moved = { x: focalX - width / 2 - focusX, y: focalY - height / 2 - focusY };
      zoom.set(inView({ scale: grown.scale, x: grown.x + moved.x, y: grown.y + moved.y }));
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onStart(({ x, y }) => {
      begin('tap');
      const isEnlarged = zoom.get().scale > 1;
      const enlarged = zoomAround(FITTED, DOUBLE_TAP_SCALE, x - width / 2, y - height / 2);
      zoom.set(withTiming(isEnlarged ? FITTED : inView(enlarged), SLIDE));
    });

  useDeskControls({
    onStep: by => slideTo(current.get() + by),
    onZoom: (factor, x, y) => {
      begin('tap');
      zoom.set(inView(zoomAround(zoom.get(), zoom.get().scale * factor, x - width / 2, y - height / 2)));
    },
    onCancel,
  });

  const row = useAnimatedStyle(() => ({
    opacity: 1 - Math.abs(lift.get()) / height,
    transform: [{ translateX: -place.get() * step }, { translateY: lift.get() }],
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
                <View key={index} style={[styles.place, { width, left: index * step }]}>
                  <ZoomablePicture
                    address={imageUrls[index]}
                    index={index}
                    zoom={zoom}
                    zoomed={zoomed}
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
  // A browser would drag the picture itself.
  row: { flex: 1, pointerEvents: 'none' },
  place: { bottom: 0, position: 'absolute', top: 0 },
});
