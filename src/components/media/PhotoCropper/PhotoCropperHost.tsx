import { useEffect, useState } from 'react';

import { type CropRequest, setCropper } from '@/platform/photos/cropPhoto';

import { PhotoCropperLayer } from './PhotoCropperLayer';

/** Shows the cropper of `cropPhoto`, which loads when it is first needed; the app needs one. */
export function PhotoCropperHost() {
  const [request, setRequest] = useState<CropRequest>();
  useEffect(() => setCropper(setRequest), []);
  return request ? <PhotoCropperLayer {...request} /> : null;
}
