/*
 * Draws the box of a camera screen and the live picture in it. The camera is mounted only while
 * its screen is focused and settled, and reports `READY` or `FAILED` through `onStatusChange`. The
 * outcome comes back in the props as `isReady` and `hasFailed`, which decide whether the spinner
 * or the failure text is shown.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Text } from '@/components/text/Text';
import { useIsSettled } from '@/hooks/lifecycle/useIsSettled';
import { Camera } from '@/platform/camera/Camera';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { PHOTO_PERMISSIONS } from '@/utils/functional/photos';

import { PHOTO_RATIO, type useCamera } from './useCamera';

interface PreviewBoxProps {
  /** The width relative to the height; 4:5 by default. */
  ratio?: number;
  children?: ReactNode;
}

/** The box of a camera screen: as wide as the screen, unless the controls below leave too little height. */
export function PreviewBox({ ratio = PHOTO_RATIO, children }: PreviewBoxProps) {
  // A width of 390 at 4:5 gives 390 / 0.8 = 487.5, rounded down to 487. The area may shrink below
  // that, and the box then gets narrower too, because its ratio is fixed.
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.area, { height: Math.floor(width / ratio) }]}>
      <View style={[styles.box, { aspectRatio: ratio }]}>{children}</View>
    </View>
  );
}

type CameraPreviewProps = ReturnType<typeof useCamera>['previewProps'];

/** The live picture. The camera starts after the screen's transition, and is released while the screen is covered. */
export function CameraPreview(props: CameraPreviewProps) {
  const isFocused = useIsFocused();
  const isSettled = useIsSettled();
  return (
    <>
      {isFocused && isSettled && <RunningCamera {...props} />}
      {!props.isReady && !props.hasFailed && <OpeningCamera />}
    </>
  );
}

export const OpeningCamera = () => (
  <View style={styles.opening}>
    <ActivityIndicator accessible accessibilityLabel="Đang tải" color={AppColors.white} />
  </View>
);

function RunningCamera({ cameraRef, flash, isFront, hasFailed, onStatusChange }: Omit<CameraPreviewProps, 'isReady'>) {
  // Clears the status on unmount, so that a returning screen shows the spinner until the new
  // camera is ready, not an outdated `READY`. `onStatusChange` must keep its identity between
  // renders, or this cleanup would also run in between and wipe a valid status.
  useEffect(() => () => onStatusChange(undefined), [onStatusChange]);
  return (
    <>
      <Camera
        ref={cameraRef}
        facing={isFront ? 'front' : 'back'}
        flash={flash}
        onError={() => onStatusChange('FAILED')}
        onReady={() => onStatusChange('READY')}
      />
      {hasFailed && <Text style={styles.failure}>{PHOTO_PERMISSIONS.CAMERA.unavailable}</Text>}
    </>
  );
}

const styles = StyleSheet.create({
  area: { alignItems: 'center', backgroundColor: 'black', flexShrink: 1 },
  box: { height: '100%', justifyContent: 'center', overflow: 'hidden' },
  opening: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'black',
    justifyContent: 'center',
  },
  failure: { color: AppColors.white, padding: AppSpaces.S16, textAlign: 'center' },
});
