/*
 * Shows the native camera preview inside a pinch detector, and gives the parent a `takePicture`
 * handle through its ref. On iOS a pinch changes the zoom state, which the preview then receives;
 * elsewhere the gesture is disabled and the zoom stays 0.
 */
import { CameraView } from 'expo-camera';
import { useImperativeHandle, useRef, useState } from 'react';
import { Image, Platform, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

import type { CameraProps } from './types';

/** The library's zoom runs from 0 to 1, of which the upper half is only blur. */
const MAX_ZOOM = 0.5;
const ZOOM_PER_PINCH = 0.2;

async function takePicture(camera: CameraView) {
  const isIos = Platform.OS === 'ios';
  const picture = await camera.takePictureAsync({ quality: isIos ? 0.8 : 1 });
  // On iOS the library reports the size in points, but writes the file at the screen's scale.
  const { width, height } = isIos ? await Image.getSize(picture.uri) : picture;
  return { uri: picture.uri, width, height, isSideways: width > height };
}

export function Camera({ ref, facing, flash, onReady, onError }: CameraProps) {
  const camera = useRef<CameraView>(null);
  const [zoom, setZoom] = useState(0);
  // Built once, so its callback takes the latest zoom from the updater, not from the first render.
  // A scale change of 1.5 adds (1.5 - 1) * 0.2 = 0.1, and the sum is kept between 0 and
  // `MAX_ZOOM`.
  const [pinch] = useState(() =>
    Gesture.Pinch()
      .enabled(Platform.OS === 'ios')
      .runOnJS(true)
      .onChange(({ scaleChange }) =>
        setZoom(last => Math.min(Math.max(last + (scaleChange - 1) * ZOOM_PER_PINCH, 0), MAX_ZOOM)),
      ),
  );

  // The ref is read at the time of the call, so the handle works only while the preview is
  // mounted.
  useImperativeHandle(ref, () => ({ takePicture: () => takePicture(camera.current!) }), []);

  return (
    <GestureDetector gesture={pinch}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <CameraView
          ref={camera}
          facing={facing}
          flash={flash ? 'on' : 'off'}
          mute
          style={StyleSheet.absoluteFill}
          zoom={zoom}
          onCameraReady={onReady}
          onMountError={onError}
        />
      </View>
    </GestureDetector>
  );
}
