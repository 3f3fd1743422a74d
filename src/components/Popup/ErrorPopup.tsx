import { useState } from 'react';

import { Popup } from './Popup';

interface ErrorPopupProps {
  error?: { message?: string };
  fallback?: string;
}

/**
 * Shows each new failure of a slice, but not one from before the screen opened. It stays until it is dismissed, even if
 * another request has cleared the slice's error by then.
 */
export function ErrorPopup({ error, fallback }: ErrorPopupProps) {
  const [latest, setLatest] = useState(error);
  const [shown, setShown] = useState<ErrorPopupProps['error']>();
  if (error !== latest) {
    setLatest(error);
    setShown(error ?? shown);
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
