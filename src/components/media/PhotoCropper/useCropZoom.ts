import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import type { PhotoSize } from '@/platform/photos/photos';
import { useWheel } from '@/platform/wheel/useWheel';
import { FITTED, zoomAround } from '@/utils/zoom';

import { clampOffset } from './cropping';

/** Pans and zooms the photo by touch, mouse wheel and slider. The stage is the area around the crop window. */
export function useCropZoom(stage: PhotoSize, window: PhotoSize, coverSize: PhotoSize) {
  const zoom = useSharedValue(FITTED);

  const zoomTo = (scale: number, focusX = 0, focusY = 0) => {
    'worklet';
    zoom.set(clampOffset(zoomAround(zoom.get(), scale, focusX, focusY), coverSize));
  };
  /** Zooms around a point of the stage, in pixels. */
  const zoomBy = (factor: number, pointX: number, pointY: number) => {
    'worklet';
    const focusX = (pointX - stage.width / 2) / window.width;
    const focusY = (pointY - stage.height / 2) / window.height;
    zoomTo(zoom.get().scale * factor, focusX, focusY);
  };
  useWheel(zoomBy);

  const pan = Gesture.Pan()
    .withTestId('photo')
    .minDistance(0)
    .onChange(({ changeX, changeY }) => {
      const { scale, x, y } = zoom.get();
      zoom.set(clampOffset({ scale, x: x + changeX / window.width, y: y + changeY / window.height }, coverSize));
    });
  const pinch = Gesture.Pinch().onChange(({ scaleChange, focalX, focalY }) => zoomBy(scaleChange, focalX, focalY));

  const zoomStyle = useAnimatedStyle(() => {
    const { scale, x, y } = zoom.get();
    return { transform: [{ translateX: x * window.width }, { translateY: y * window.height }, { scale }] };
  });
  return { zoom, zoomTo, gesture: Gesture.Simultaneous(pan, pinch), zoomStyle };
}
