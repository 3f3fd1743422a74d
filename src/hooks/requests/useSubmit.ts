import { useRef, useState } from 'react';

import { useLatestCallback } from '@/platform/react/useLatestCallback';

/**
 * For an action of the screen, such as taking a photo: presses are ignored while it runs. New writes use `useRequest`. Pass
 * `submitting` to the button's `loading` prop. `submit` is stable, so list rows can take it.
 */
export function useSubmit<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const isRunning = useRef(false);
  const [submitting, setSubmitting] = useState(false);

  const submit = useLatestCallback(async (...args: Args): Promise<void> => {
    if (isRunning.current) {
      return;
    }
    isRunning.current = true;
    setSubmitting(true);
    try {
      await action(...args);
    } finally {
      isRunning.current = false;
      setSubmitting(false);
    }
  });

  return { submit, submitting };
}
