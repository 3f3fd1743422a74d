import { useCallback, useRef, useState } from 'react';

/**
 * Runs an action that writes (an order, a bid, a comment) once at a time: while it runs, further presses do nothing.
 * `submitting` is for the button's `loading`.
 */
export function useSubmit<Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) {
  const isRunning = useRef(false);
  const [submitting, setSubmitting] = useState(false);

  const submit = useCallback(
    async (...args: Args): Promise<void> => {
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
    },
    [action],
  );

  return { submit, submitting };
}
