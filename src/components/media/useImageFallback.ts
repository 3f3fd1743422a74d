import { useState } from 'react';

const sourceKey = (source: unknown) =>
  source && typeof source === 'object' && !Array.isArray(source) ? (source as { uri?: string }).uri : source;

/**
 * Returns the source to render, or undefined if it is empty or failed to load. Any change of source is retried, even
 * back to one that failed earlier.
 */
export function useImageFallback<Source>(source: Source) {
  const key = sourceKey(source);
  const [failed, setFailed] = useState<unknown>();
  if (failed && failed !== key) {
    setFailed(undefined);
  }
  return {
    picture: key && failed !== key ? source : undefined,
    onError: () => setFailed(key),
  };
}
