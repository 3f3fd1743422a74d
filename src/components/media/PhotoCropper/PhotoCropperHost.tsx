import { useEffect, useState } from 'react';

import { deferredComponent } from '@/components/deferred/deferredComponent';
import { type CropRequest, setCropper } from '@/platform/photos/cropPhoto';

const PhotoCropperLayer = deferredComponent(() => import('./PhotoCropperLayer'), 'PhotoCropperLayer');

/** Renders the lazily loaded cropper for `cropPhoto`. Mount it once in the app. */
export function PhotoCropperHost() {
  const [request, setRequest] = useState<CropRequest>();
  useEffect(() => setCropper(setRequest), []);
  return request ? <PhotoCropperLayer {...request} /> : null;
}
