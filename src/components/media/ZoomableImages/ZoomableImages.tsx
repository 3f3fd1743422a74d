import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { useZoomPager } from './useZoomPager';
import { ZoomableImage } from './ZoomableImage';

export interface ZoomableImagesProps {
  imageUrls: string[];
  position: number;
  onChangePosition: (position: number) => void;
  /** Called when the user swipes the image off the screen. */
  onCancel: () => void;
}

/** Image pager: swipe to page, pinch or double-tap to zoom, swipe up or down to close. */
export function ZoomableImages({ imageUrls, position, onChangePosition, onCancel }: ZoomableImagesProps) {
  const { width, height: windowHeight } = useWindowDimensions();
  // On Android the window height excludes the system bars, but the images extend behind them.
  const [height, setHeight] = useState(windowHeight);
  const pager = useZoomPager({ imageCount: imageUrls.length, position, width, height, onChangePosition, onCancel });

  return (
    <GestureDetector gesture={pager.gesture}>
      <View
        accessible
        accessibilityRole={imageUrls.length > 1 ? 'adjustable' : 'image'}
        accessibilityLabel="Ảnh"
        aria-live="polite"
        aria-valuetext={`${position + 1}/${imageUrls.length}`}
        accessibilityActions={[{ name: 'decrement' }, { name: 'increment' }]}
        onAccessibilityAction={({ nativeEvent }) => pager.moveBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
        style={styles.viewer}
      >
        <Animated.View style={[styles.row, pager.rowStyle]}>
          {[position - 1, position, position + 1].map(
            index =>
              index in imageUrls && (
                <View key={index} style={[styles.page, { width, left: index * pager.step }]}>
                  <ZoomableImage
                    uri={imageUrls[index]}
                    index={index}
                    zoom={pager.zoom}
                    zoomedIndex={pager.zoomedIndex}
                    onLoad={ratio => pager.setRatio(index, ratio)}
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
