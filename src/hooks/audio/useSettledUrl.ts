import { useEffect, useState } from 'react';

/** A pitch's link once it has stood for `delayMs`, also the first one. A removed link is gone at once. */
export function useSettledUrl(url: string | undefined, delayMs: number): string | undefined {
  const [settled, setSettled] = useState<string>();
  if (!url && settled) {
    setSettled(undefined);
  }

  useEffect(() => {
    if (url) {
      const timer = setTimeout(() => setSettled(url), delayMs);
      return () => clearTimeout(timer);
    }
  }, [url, delayMs]);
  return settled;
}
