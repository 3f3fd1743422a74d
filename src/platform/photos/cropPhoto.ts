import { NO_IMAGE_DATA, photoError, type PhotoSize, type PickedImage } from './photos';

export interface CropRequest {
  photo: PhotoSize & { uri: string };
  /** Gives the shape, and the largest picture that may come out. */
  size: PhotoSize;
  resolve: (cut: PickedImage) => void;
  reject: (failure: unknown) => void;
}

type Cropper = (request?: CropRequest) => void;

let show: Cropper | undefined;

/**
 * Lets the user choose a part of a photo, over everything else on the screen. Rejects with the code `PICKER_CANCELLED`
 * when he gives up, and with `NO_IMAGE_DATA` for a photo that can't be read.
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

/** Names what draws the cropper. Returns its end. */
export function setCropper(cropper: Cropper): () => void {
  show = cropper;
  return () => {
    show = undefined;
  };
}
