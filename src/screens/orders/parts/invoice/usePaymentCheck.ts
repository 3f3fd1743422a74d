import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useLatestCallback } from '@/platform/react/useLatestCallback';

/**
 * Asks the backend how a payment stands each time the user comes back from paying, since the money may have been taken
 * although the payment page was closed before it said so. Returns a function to call when the user goes to pay.
 */
export function usePaymentCheck<Answer>(load: () => Promise<Answer>, onAnswer: (answer: Answer) => void) {
  const hasStarted = useRef(false);
  const check = useLatestCallback(async (isFocused: () => boolean) => {
    const answer = await load().catch(() => undefined);
    if (answer && isFocused()) {
      onAnswer(answer);
    }
  });

  useFocusEffect(
    useCallback(() => {
      let isFocused = true;
      if (hasStarted.current) {
        void check(() => isFocused);
      }
      return () => {
        isFocused = false;
      };
    }, [check]),
  );

  return () => {
    hasStarted.current = true;
  };
}
