import { NO_IMAGE_DATA, photoError, type PhotoSize, type PickedImage } from './photos';

export interface CropRequest {
  photo: PhotoSize & { uri: string };
  /** The aspect ratio and maximum output size. */
  size: PhotoSize;
  resolve: (crop: PickedImage) => void;
  reject: (failure: unknown) => void;
}

type Cropper = (request?: CropRequest) => void;

let show: Cropper | undefined;

/**
 * Opens the cropper above the current screen. Rejects with the code `PICKER_CANCELLED` on cancel, or `NO_IMAGE_DATA` if
 * the photo can't be read.
 */
export async function cropPhoto(photo: CropRequest['photo'], size: PhotoSize): Promise<PickedImage> {
  if (!photo.width || !photo.height) {
    throw photoError(NO_IMAGE_DATA);
  }
  try {
    return await new Promise((resolve, reject) => show?.({ photo, size, resolve, reject }));
  } finally {
    show?.();
  }
}

/** Registers the component that renders the cropper. Returns an unregister function. */
export function setCropper(cropper: Cropper): () => void {
  show = cropper;
  return () => {
    show = undefined;
  };
}
