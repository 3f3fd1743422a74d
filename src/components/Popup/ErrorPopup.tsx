import { useState } from 'react';

import { hasHiddenReason } from '@/components/feedback/hasHiddenReason';

import { Popup } from './Popup';

interface ErrorPopupProps {
  error?: { message?: string };
  fallback?: string;
  /** The rows of the list that failed. Without any, its error view shows, which says the same of most failures. */
  rows?: unknown[];
}

/**
 * Shows each new failure of a slice, but not one from before the screen opened. It stays until it is dismissed, even if
 * another request has cleared the slice's error by then.
 */
export function ErrorPopup({ error, fallback, rows }: ErrorPopupProps) {
  const [latest, setLatest] = useState(error);
  const [shown, setShown] = useState<ErrorPopupProps['error']>();
  if (error !== latest) {
    setLatest(error);
    if (error && (rows?.length !== 0 || hasHiddenReason(error))) {
      setShown(error);
    }
  }
  return shown ? (
    <Popup
      title="Đã xảy ra lỗi"
      typeMessenger="ERROR"
      messenger={shown.message || fallback}
      onCancel={() => setShown(undefined)}
    />
  ) : null;
}
