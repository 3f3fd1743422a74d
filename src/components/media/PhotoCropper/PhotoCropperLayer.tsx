import { Modal, Platform } from 'react-native';

import { OverWindow } from '@/platform/overWindow/OverWindow';
import type { CropRequest } from '@/platform/photos/cropPhoto';
import { photoError, PICKER_CANCELLED } from '@/platform/photos/photos';

import { PhotoCropper } from './PhotoCropper';

/** The cropper over every screen. */
export function PhotoCropperLayer(request: CropRequest) {
  const cancel = () => request.reject(photoError(PICKER_CANCELLED));
  const cropper = <PhotoCropper key={request.photo.uri} {...request} onCancel={cancel} />;
  return Platform.OS === 'ios' ? (
    // There a second dialog doesn't open over a sheet that the photo was asked for in.
    <OverWindow isModal>{cropper}</OverWindow>
  ) : (
    <Modal animationType="fade" navigationBarTranslucent statusBarTranslucent onRequestClose={cancel}>
      {cropper}
    </Modal>
  );
}
