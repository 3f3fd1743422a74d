import { useEffect, useRef, useState } from 'react';

import { uploadPhoto } from '@/services/imageUpload/imageUpload';
import { convertImageNameToLinkImage } from '@/utils/functional/imageLinks';

export interface ThreadFormPhoto {
  /** The local file, or the link of a stored image. */
  uri: string;
  w?: number;
  h?: number;
  /** Missing until the upload has ended. */
  status?: 'SUCCESS' | 'FAILURE';
  /** The stored image's name. */
  imageName?: string;
}

export const toStoredPhoto = (imageName: string): ThreadFormPhoto => ({
  uri: convertImageNameToLinkImage(imageName, 'md'),
  status: 'SUCCESS',
  imageName,
});

/** A form's photos. Those without a status are uploaded one at a time, from the front. */
export function useThreadPhotos(initial: ThreadFormPhoto[]) {
  const [photos, setPhotos] = useState(initial);
  const sendingUri = useRef<string>(undefined);

  useEffect(() => {
    const waiting = photos.filter(({ status }) => !status);
    const next = waiting[0];
    if (!next || waiting.some(({ uri }) => uri === sendingUri.current)) {
      return;
    }
    const { uri } = next;
    const finish = (result: Partial<ThreadFormPhoto>) => {
      if (sendingUri.current === uri) {
        sendingUri.current = undefined;
      }
      // Also starts the next upload. The photo may have been removed meanwhile.
      setPhotos(current => current.map(photo => (photo.uri === uri ? { ...photo, ...result } : photo)));
    };
    sendingUri.current = uri;
    uploadPhoto(uri).then(
      imageName => finish({ status: 'SUCCESS', imageName }),
      () => finish({ status: 'FAILURE' }),
    );
  }, [photos]);

  return { photos, setPhotos };
}
