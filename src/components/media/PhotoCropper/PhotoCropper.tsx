import { Image } from 'expo-image';
import { useState } from 'react';
import { type LayoutRectangle, StatusBar, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/buttons/Button';
import { Spinner } from '@/components/feedback/Spinner';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { GestureRoot } from '@/platform/gestures/GestureRoot';
import type { CropRequest } from '@/platform/photos/cropPhoto';
import { NO_IMAGE_DATA, photoError, writeCroppedPhoto } from '@/platform/photos/photos';
import { useWheel } from '@/platform/wheel/useWheel';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { FITTED, zoomAround } from '@/utils/zoom';

import { Icon } from '../Icon';

import { clampOffset, getCoverSize, getCropRect } from './cropping';
import { ZoomSlider } from './ZoomSlider';

interface PhotoCropperProps extends CropRequest {
  onCancel: () => void;
}

const MARGIN_PX = AppSpaces.S16;

/** Lets the user pan and zoom a photo behind a crop window, which is round for square output. */
export function PhotoCropper({ photo, size, resolve, reject, onCancel }: PhotoCropperProps) {
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState<LayoutRectangle>();
  const [isLoaded, setLoaded] = useState(false);
  const zoom = useSharedValue(FITTED);
  const coverSize = getCoverSize(photo, size);
  const { send, sending } = useMountedRequest(
    () => writeCroppedPhoto(photo.uri, getCropRect(zoom.get(), photo, coverSize), size),
    resolve,
    reject,
  );

  const { width = 0, height = 0 } = stage ?? {};
  const fit = Math.max(0, Math.min((width - 2 * MARGIN_PX) / size.width, (height - 2 * MARGIN_PX) / size.height));
  const window = { width: size.width * fit, height: size.height * fit };

  const zoomBy = (factor: number, focusX: number, focusY: number) => {
    'worklet';
    const [x, y] = [(focusX - width / 2) / window.width, (focusY - height / 2) / window.height];
    zoom.set(clampOffset(zoomAround(zoom.get(), zoom.get().scale * factor, x, y), coverSize));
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

  const photoSize = { width: window.width * coverSize.width, height: window.height * coverSize.height };
  // The mask is a border around the window that reaches past every corner of the screen.
  const maskWidth = width + height;
  const radius = size.width === size.height ? window.width / 2 : 0;

  return (
    <GestureRoot style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <GestureDetector gesture={Gesture.Simultaneous(pan, pinch)}>
        <View style={styles.stage} onLayout={({ nativeEvent }) => setStage(nativeEvent.layout)}>
          <Animated.View style={[photoSize, zoomStyle]}>
            <Image
              accessibilityLabel="Ảnh đã chọn"
              contentFit="fill"
              source={photo.uri}
              style={styles.photo}
              onError={() => reject(photoError(NO_IMAGE_DATA))}
              onLoad={() => setLoaded(true)}
            />
          </Animated.View>
          <View
            style={[
              styles.mask,
              {
                borderRadius: radius && radius + maskWidth,
                borderWidth: maskWidth,
                height: window.height + 2 * maskWidth,
                width: window.width + 2 * maskWidth,
              },
            ]}
          />
          <View style={[styles.ring, window, { borderRadius: radius }]} />
          {!isLoaded && <Spinner color={AppColors.white} size="large" style={styles.spinner} />}
        </View>
      </GestureDetector>
      <View style={[styles.controls, { paddingBottom: insets.bottom + AppSpaces.S16 }]}>
        <View style={styles.zoom}>
          <Icon color={AppColors.white} icon="photoGallery" size="small" />
          <ZoomSlider
            zoom={zoom}
            onZoom={scale => {
              'worklet';
              zoom.set(clampOffset(zoomAround(zoom.get(), scale), coverSize));
            }}
          />
          <Icon color={AppColors.white} icon="photoGallery" />
        </View>
        <View style={styles.buttons}>
          <Button
            buttonStyle={styles.button}
            title="Hủy bỏ"
            titleStyle={styles.cancel}
            type="clear"
            onPress={onCancel}
          />
          <Button
            buttonStyle={styles.button}
            disabled={!isLoaded}
            loading={sending}
            title="Chọn"
            onPress={() => send()}
          />
        </View>
      </View>
    </GestureRoot>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: 'black', flex: 1 },
  stage: { alignItems: 'center', flex: 1, justifyContent: 'center', overflow: 'hidden' },
  photo: { height: '100%', width: '100%' },
  mask: { borderColor: 'rgba(0, 0, 0, 0.6)', pointerEvents: 'none', position: 'absolute' },
  ring: { borderColor: AppColors.white, borderWidth: 2, pointerEvents: 'none', position: 'absolute' },
  spinner: { position: 'absolute' },
  controls: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
  zoom: {
    alignItems: 'center',
    alignSelf: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S12,
    maxWidth: 320,
    width: '80%',
  },
  buttons: { flexDirection: 'row', gap: AppSpaces.S16 },
  button: { flex: 1 },
  cancel: { color: AppColors.white },
});
