import { useEffect, useState } from 'react';

import { checkPermission } from '@/platform/permissions/permissions';
import { onPhotoRequest } from '@/utils/functional/photos';

/** Checks camera access on mount. `isGranted` is undefined until then, and false if the check fails. */
export function useCameraPermission() {
  const [isGranted, setGranted] = useState<boolean>();

  useEffect(() => {
    checkPermission('camera').then(
      result => setGranted(result === 'granted'),
      () => setGranted(false),
    );
  }, []);

  const [request] = useState(() => () => void onPhotoRequest('CAMERA', () => setGranted(true)).catch(() => undefined));
  return { isGranted, request };
}
