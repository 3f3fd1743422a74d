import { Modal, Platform } from 'react-native';

import { OverWindow } from '@/platform/overWindow/OverWindow';
import type { CropRequest } from '@/platform/photos/cropPhoto';
import { photoError, PICKER_CANCELLED } from '@/platform/photos/photos';

import { PhotoCropper } from './PhotoCropper';

/** Shows the cropper above every screen. */
export function PhotoCropperLayer(request: CropRequest) {
  const cancel = () => request.reject(photoError(PICKER_CANCELLED));
  const cropper = <PhotoCropper key={request.photo.uri} {...request} onCancel={cancel} />;
  return Platform.OS === 'ios' ? (
    // iOS can't present a second modal over the sheet that requested the photo.
    <OverWindow isModal>{cropper}</OverWindow>
  ) : (
    <Modal animationType="fade" navigationBarTranslucent statusBarTranslucent onRequestClose={cancel}>
      {cropper}
    </Modal>
  );
}
