import { useEffect, useState } from 'react';

import { getReadableUri, peekReadableUri } from './localFiles';

/** `getReadableUri` for rendering: undefined while a kept file is looked up, and empty if it is missing. */
export function useReadableUri(address?: string): string | undefined {
  const [found, setFound] = useState<{ address: string; uri: string }>();
  const uri = address && (found?.address === address ? found.uri : peekReadableUri(address));

  useEffect(() => {
    if (!address || uri !== undefined) {
      return;
    }
    let isCurrent = true;
    getReadableUri(address)
      .catch(() => '')
      .then(readable => isCurrent && setFound({ address, uri: readable }));
    return () => {
      isCurrent = false;
    };
  }, [address, uri]);

  return uri;
}
