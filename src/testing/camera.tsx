/*
 * Puts a plain view in the camera's place, with pictures that come from one mock shared by every
 * instance.
 */
import { useEffect, useImperativeHandle } from 'react';
import { View } from 'react-native';

import type { CameraPicture, CameraProps } from '@/platform/camera/types';

export const takePicture = jest.fn(async (): Promise<CameraPicture> => ({
  uri: 'shot.jpg',
  width: 3000,
  height: 4000,
}));

/** For `jest.mock('@/platform/camera/Camera', () => require('@/testing/camera'))`. Its test id tells its settings. */
export function Camera({ ref, facing, flash, onReady }: CameraProps) {
  useImperativeHandle(ref, () => ({ takePicture }));
  // Passive effects run after the ref's handle is attached, so onReady can already take a picture.
  useEffect(() => onReady(), [onReady]);
  return <View testID={`camera ${facing}${flash ? ' with flash' : ''}`} />;
}
