import { Image } from 'expo-image';
import { useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/components/buttons/Button';
import { Spinner } from '@/components/feedback/Spinner';
import { useMountedRequest } from '@/hooks/requests/useMountedRequest';
import { GestureRoot } from '@/platform/gestures/GestureRoot';
import type { CropRequest } from '@/platform/photos/cropPhoto';
import { NO_IMAGE_DATA, photoError, type PhotoSize, writeCroppedPhoto } from '@/platform/photos/photos';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

import { Icon } from '../Icon';

import { getCoverSize, getCropRect } from './cropping';
import { CropWindow } from './CropWindow';
import { useCropZoom } from './useCropZoom';
import { ZoomSlider } from './ZoomSlider';

interface PhotoCropperProps extends CropRequest {
  onCancel: () => void;
}

const MARGIN_PX = AppSpaces.S16;

/** Lets the user pan and zoom a photo behind a crop window, which is round for square output. */
export function PhotoCropper({ photo, size, resolve, reject, onCancel }: PhotoCropperProps) {
  const insets = useSafeAreaInsets();
  const [stage, setStage] = useState<PhotoSize>({ width: 0, height: 0 });
  const [isLoaded, setLoaded] = useState(false);

  const fit = Math.min((stage.width - 2 * MARGIN_PX) / size.width, (stage.height - 2 * MARGIN_PX) / size.height);
  const window = { width: size.width * Math.max(0, fit), height: size.height * Math.max(0, fit) };
  const coverSize = getCoverSize(photo, size);
  const photoSize = { width: window.width * coverSize.width, height: window.height * coverSize.height };
  const { zoom, zoomTo, gesture, zoomStyle } = useCropZoom(stage, window, coverSize);

  const { send, sending } = useMountedRequest(
    () => writeCroppedPhoto(photo.uri, getCropRect(zoom.get(), photo, coverSize), size),
    resolve,
    reject,
  );

  return (
    <GestureRoot style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <GestureDetector gesture={gesture}>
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
          <CropWindow window={window} isRound={size.width === size.height} shadeWidth={stage.width + stage.height} />
          {!isLoaded && <Spinner color={AppColors.white} size="large" style={styles.spinner} />}
        </View>
      </GestureDetector>
      <View style={[styles.controls, { paddingBottom: insets.bottom + AppSpaces.S16 }]}>
        <View style={styles.zoom}>
          <Icon color={AppColors.white} icon="photoGallery" size="small" />
          <ZoomSlider zoom={zoom} onZoom={zoomTo} />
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
