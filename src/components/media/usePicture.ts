import { useState } from 'react';

const addressOf = (source: unknown) =>
  source && typeof source === 'object' && !Array.isArray(source) ? (source as { uri?: string }).uri : source;

/**
 * The picture to draw: none when the source names none or couldn't be loaded. A changed source is tried again, also
 * when it comes back to one that failed before.
 */
export function usePicture<Source>(source: Source) {
  const address = addressOf(source);
  const [failed, setFailed] = useState<unknown>();
  if (failed && failed !== address) {
    setFailed(undefined);
  }
  return {
    picture: address && failed !== address ? source : undefined,
    onError: () => setFailed(address),
  };
}
