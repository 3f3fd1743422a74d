import { useEffect, useRef } from 'react';

import type { PostPhotoItem } from '@/models/PostDraft';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { uploadPhoto } from '@/services/imageUpload/imageUpload';

async function upload({ localSource }: PostPhotoItem): Promise<PostPhotoItem['remoteSource']> {
  const url = localSource?.uri && (await uploadPhoto(localSource.uri).catch(() => undefined));
  return url ? { status: 'UPLOADED', url } : { status: 'ERROR' };
}

/** Uploads every photo that has no upload state, each by its own request, and reports each change of state. */
export function usePhotoUploads(photos: PostPhotoItem[], onStatusChanged: (photo: PostPhotoItem) => void): void {
  const report = useEffectEvent(onStatusChanged);
  const runningIds = useRef(new Set<string>());

  useEffect(() => {
    const running = runningIds.current;
    for (const photo of photos.filter(({ remoteSource }) => !remoteSource)) {
      report({ ...photo, remoteSource: { status: 'UPLOADING' } });
      // A retry also resets the photos whose request is still running.
      if (!running.has(photo.id)) {
        running.add(photo.id);
        void upload(photo).then(remoteSource => {
          running.delete(photo.id);
          report({ ...photo, remoteSource });
        });
      }
    }
  }, [photos]);
}
