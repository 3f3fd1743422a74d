import { FullScreenLayer } from '@/components/layout/FullScreenLayer';
import type { CropRequest } from '@/platform/photos/cropPhoto';
import { photoError, PICKER_CANCELLED } from '@/platform/photos/photos';

import { PhotoCropper } from './PhotoCropper';

/** Shows the cropper above every screen. */
export function PhotoCropperLayer(request: CropRequest) {
  const cancel = () => request.reject(photoError(PICKER_CANCELLED));
  return (
    <FullScreenLayer onClose={cancel}>
      <PhotoCropper key={request.photo.uri} {...request} onCancel={cancel} />
    </FullScreenLayer>
  );
}
