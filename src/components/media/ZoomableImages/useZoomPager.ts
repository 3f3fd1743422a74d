import { Gesture } from 'react-native-gesture-handler';
import { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AppSpaces } from '@/theme/sizes';
import { FITTED, zoomAround } from '@/utils/zoom';

import { useDesktopControls } from './useDesktopControls';
import { keepInView } from './zoom';

interface PagerOptions {
  imageCount: number;
  position: number;
  width: number;
  height: number;
  onChangePosition: (position: number) => void;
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

/** The gestures of the image pager, and what they move. */
export function useZoomPager({ imageCount, position, width, height, onChangePosition, onCancel }: PagerOptions) {
  const step = width + GAP_PX;
  const last = Math.max(imageCount - 1, 0);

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

  /** Closes the viewer if the image was lifted far or fast enough. */
  const endLift = (translationY: number, velocityY: number) => {
    'worklet';
    const { distancePx, velocityPxPerS } = DISMISS_THRESHOLD;
    if (Math.abs(translationY) > distancePx || Math.abs(velocityY) > velocityPxPerS) {
      dragY.set(withTiming(Math.sign(translationY) * height, SLIDE));
      scheduleOnRN(onCancel);
    } else {
      snapBack();
    }
  };

  /** Lets a zoomed image glide on, or the pager come to rest at a page. */
  const endPan = (velocityX: number, velocityY: number) => {
    'worklet';
    const { scale, x, y } = zoom.get();
    const moved = pageOffset.get() - gestureStart.get().pageOffset;
    if (!moved) {
      zoom.set(withTiming(clampZoom({ scale, x: x + velocityX * GLIDE_S, y: y + velocityY * GLIDE_S }), SLIDE));
    } else if (scale === 1 && Math.abs(velocityX) > FLICK_VELOCITY_PX_PER_S) {
      // A flick back towards the start keeps the current page.
      slideTo(current.get() + (moved * velocityX < 0 ? Math.sign(moved) : 0));
    } else {
      slideTo(Math.round(pageOffset.get()));
    }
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
      const { by } = gestureStart.get();
      if (!success || by === 'pinch') {
        // A second finger turned the drag into a pinch.
        snapBack();
      } else if (by === 'lift') {
        endLift(translationY, velocityY);
      } else {
        endPan(velocityX, velocityY);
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

  const rowStyle = useAnimatedStyle(() => ({
    opacity: 1 - Math.abs(dragY.get()) / height,
    transform: [{ translateX: -pageOffset.get() * step }, { translateY: dragY.get() }],
  }));

  return {
    gesture: Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, pan)),
    rowStyle,
    /** The distance between two images. */
    step,
    zoom,
    zoomedIndex,
    setRatio: (index: number, ratio: number) => ratios.set({ ...ratios.get(), [index]: ratio }),
    moveBy: (count: number) => slideTo(current.get() + count),
  };
}
