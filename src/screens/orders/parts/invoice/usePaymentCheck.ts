import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { useOrderNews } from '@/hooks/orders/useOrderNews';
import { useLatestCallback } from '@/platform/react/useLatestCallback';

/**
 * Asks the backend how a purchase stands each time the user comes back to the screen, and on each sign of a change: the
 * money may have been taken although the payment page was closed before it said so, or the order may have been cancelled.
 * Returns a function that asks at once.
 */
export function usePaymentCheck<Answer>(
  load: () => Promise<Answer>,
  onAnswer: (answer: Answer) => void,
  auctionItemId?: number,
) {
  const navigation = useNavigation();
  const check = useLatestCallback(async () => {
    if (!navigation.isFocused()) {
      return;
    }
    const answer = await load().catch(() => undefined);
    if (answer && navigation.isFocused()) {
      onAnswer(answer);
    }
  });

  const hasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      if (hasOpened.current) {
        void check();
      }
      hasOpened.current = true;
    }, [check]),
  );
  useOrderNews(check, auctionItemId);
  return check;
}
