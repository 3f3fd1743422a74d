import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';

import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { MAX_ZOOM_SCALE, type Zoom } from '@/utils/zoom';

interface ZoomSliderProps {
  zoom: SharedValue<Zoom>;
  /** Must be a worklet. */
  onZoom: (scale: number) => void;
}

const THUMB_SIZE_PX = AppSpaces.S24;
const ZOOM_STEP = 1.25;

/** A logarithmic slider: equal distances zoom by the same factor. */
export function ZoomSlider({ zoom, onZoom }: ZoomSliderProps) {
  const [width, setWidth] = useState(0);
  const travel = width - THUMB_SIZE_PX;

  const slide = ({ x }: { x: number }) => {
    'worklet';
    onZoom(MAX_ZOOM_SCALE ** ((x - THUMB_SIZE_PX / 2) / travel));
  };
  const drag = Gesture.Pan().minDistance(0).onBegin(slide).onUpdate(slide);

  const thumbStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: (travel * Math.log(zoom.get().scale)) / Math.log(MAX_ZOOM_SCALE) }],
  }));

  return (
    <GestureDetector gesture={drag}>
      <View
        accessible
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        accessibilityLabel="Phóng to ảnh"
        accessibilityRole="adjustable"
        onAccessibilityAction={({ nativeEvent }) =>
          onZoom(zoom.get().scale * (nativeEvent.actionName === 'increment' ? ZOOM_STEP : 1 / ZOOM_STEP))
        }
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={styles.slider}
      >
        <View style={styles.track} />
        <Animated.View style={[styles.thumb, thumbStyle]} />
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
    marginHorizontal: THUMB_SIZE_PX / 2,
    opacity: 0.4,
  },
  thumb: {
    backgroundColor: AppColors.white,
    borderRadius: THUMB_SIZE_PX / 2,
    height: THUMB_SIZE_PX,
    left: 0,
    position: 'absolute',
    width: THUMB_SIZE_PX,
  },
});
