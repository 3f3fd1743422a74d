import { useState } from 'react';

import { Popup } from './Popup';

/** Shows each new failure of a slice until it is dismissed, but not one from before the screen opened. */
export function ErrorPopup({ error, fallback }: { error?: { message?: string }; fallback?: string }) {
  const [dismissed, setDismissed] = useState(error);
  return error && error !== dismissed ? (
    <Popup
      title="Đã xảy ra lỗi"
      typeMessenger="ERROR"
      messenger={error.message || fallback}
      onCancel={() => setDismissed(error)}
    />
  ) : null;
}
