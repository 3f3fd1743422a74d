/*
 * Holds a screen's camera settings and turns its pictures into stored photos. The returned
 * `previewProps` and `headerProps` share the same state, so a press in the header changes what the
 * preview receives. The preview reports back through `onStatusChange`, and both photo functions
 * reach the camera through `cameraRef`. They need a mounted preview: with an empty ref their
 * promise rejects.
 */
import { useRef, useState } from 'react';

import type { CameraRef } from '@/platform/camera/types';
import { deleteTemporaryFile } from '@/platform/localFiles/temporaryFiles';
import { type PhotoSize, type PickedImage, shrinkPhoto, writeCroppedPhoto } from '@/platform/photos/photos';

const PHOTO_SIZE_PX = { width: 1024, height: 1280 };
/**
 * The upright ratio turned on its side: 1024 / 819 is about 1.25, the inverse of 0.8.
 */
const SIDEWAYS_SIZE_PX = { width: 1024, height: 819 };
const WHOLE_PHOTO = { maxWidth: 1024, quality: 0.7 };
export const PHOTO_RATIO = PHOTO_SIZE_PX.width / PHOTO_SIZE_PX.height;

/** The middle of a picture, as the preview shows it. */
function previewedArea(picture: PhotoSize, ratio: number) {
  // One side keeps its full length and the other is cut to the ratio. A 3000 × 4000 picture at 0.8
  // gives width min(3000, 3200) = 3000 and height min(4000, 3750) = 3750, with origin (0, 125).
  // Rounding down keeps the area inside the picture.
  const width = Math.min(picture.width, Math.floor(picture.height * ratio));
  const height = Math.min(picture.height, Math.floor(picture.width / ratio));
  const [originX, originY] = [Math.floor((picture.width - width) / 2), Math.floor((picture.height - height) / 2)];
  return { originX, originY, width, height };
}

/** A screen's camera. Its settings outlast the `CameraPreview` that shows it. */
export function useCamera({ startsInFront = false } = {}) {
  const cameraRef = useRef<CameraRef>(null);
  const [flash, setFlash] = useState(false);
  const [isFront, setFront] = useState(startsInFront);
  // Undefined until the preview first reports, so the camera is then neither ready nor failed.
  const [status, setStatus] = useState<'READY' | 'FAILED'>();

  async function takePhoto(): Promise<PickedImage> {
    const picture = await cameraRef.current!.takePicture();
    const size = picture.isSideways ? SIDEWAYS_SIZE_PX : PHOTO_SIZE_PX;
    return writeCroppedPhoto(picture.uri, previewedArea(picture, size.width / size.height), size);
  }

  /** Takes a photo of all that the camera sees, also outside the preview, and leaves no other copy on the phone. */
  async function takeWholePhoto(): Promise<string> {
    const picture = await cameraRef.current!.takePicture();
    try {
      const { maxWidth, quality } = WHOLE_PHOTO;
      // The `await` inside `try` matters: without it, `finally` would delete the source while it
      // is still being shrunk.
      return (await shrinkPhoto(picture.uri, picture, maxWidth, Infinity, quality)).uri;
    } finally {
      // Runs after a failed shrink too. The result is not awaited, so the caller gets its photo
      // without waiting for the deletion.
      void deleteTemporaryFile(picture.uri);
    }
  }

  return {
    isReady: status === 'READY',
    takePhoto,
    takeWholePhoto,
    previewProps: {
      cameraRef,
      flash,
      isFront,
      isReady: status === 'READY',
      hasFailed: status === 'FAILED',
      onStatusChange: setStatus,
    },
    headerProps: { flash, onFlashPress: () => setFlash(!flash), onReverseTypePress: () => setFront(!isFront) },
  };
}
