import { useEffect, useState } from 'react';
import { Modal, Platform } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { type CropRequest, setCropper } from '@/platform/photos/cropPhoto';
import { PICKER_CANCELLED, photoError } from '@/platform/photos/photos';

import { PhotoCropper } from './PhotoCropper';

/** Shows the cropper of `cropPhoto` over every screen; the app needs one. */
export function PhotoCropperHost() {
  const [request, setRequest] = useState<CropRequest>();
  useEffect(() => setCropper(setRequest), []);
  if (!request) {
    return null;
  }

  const cancel = () => request.reject(photoError(PICKER_CANCELLED));
  const cropper = <PhotoCropper key={request.photo.uri} {...request} onCancel={cancel} />;
  return Platform.OS === 'ios' ? (
    // There a second dialog doesn't open over a sheet that the photo was asked for in.
    <FullWindowOverlay>{cropper}</FullWindowOverlay>
  ) : (
    <Modal animationType="fade" navigationBarTranslucent statusBarTranslucent onRequestClose={cancel}>
      {cropper}
    </Modal>
  );
}
