import { useEffect, useState } from 'react';

import { deferredComponent } from '@/components/deferred/deferredComponent';
import { type CropRequest, setCropper } from '@/platform/photos/cropPhoto';

const PhotoCropperLayer = deferredComponent(() => import('./PhotoCropperLayer'), 'PhotoCropperLayer');

/** Shows the cropper of `cropPhoto`, which loads when it is first needed; the app needs one. */
export function PhotoCropperHost() {
  const [request, setRequest] = useState<CropRequest>();
  useEffect(() => setCropper(setRequest), []);
  return request ? <PhotoCropperLayer {...request} /> : null;
}
