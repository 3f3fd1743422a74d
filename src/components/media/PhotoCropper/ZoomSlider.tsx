import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { MAX_ZOOM_SCALE, type Zoom } from '@/utils/zoom';

interface ZoomSliderProps {
  zoom: SharedValue<Zoom>;
  /** Runs where the gestures run. */
  onZoom: (scale: number) => void;
}

const THUMB = AppSpaces.S24;
const STEP = 1.25;

/** Each step of the way enlarges by the same factor. */
export function ZoomSlider({ zoom, onZoom }: ZoomSliderProps) {
  const [width, setWidth] = useState(0);
  const way = width - THUMB;

  const slide = ({ x }: { x: number }) => {
    'worklet';
    onZoom(MAX_ZOOM_SCALE ** ((x - THUMB / 2) / way));
  };
  const drag = Gesture.Pan().minDistance(0).onBegin(slide).onUpdate(slide);

  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: (way * Math.log(zoom.get().scale)) / Math.log(MAX_ZOOM_SCALE) }],
  }));

  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        accessibilityLabel="Phóng to ảnh"
        accessibilityRole="adjustable"
        onAccessibilityAction={({ nativeEvent }) =>
          onZoom(zoom.get().scale * (nativeEvent.actionName === 'increment' ? STEP : 1 / STEP))
        }
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.slider}
      >
        <View style={styles.track} />
        <Animated.View style={[styles.thumb, place]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  slider: { flex: 1, height: AppSpaces.S48, justifyContent: 'center' },
  track: {
    backgroundColor: AppColors.white,
    borderRadius: 1,
    height: 2,
    marginHorizontal: THUMB / 2,
    opacity: 0.4,
  },
  thumb: {
    backgroundColor: AppColors.white,
    borderRadius: THUMB / 2,
    height: THUMB,
    left: 0,
    position: 'absolute',
    width: THUMB,
  },
});
