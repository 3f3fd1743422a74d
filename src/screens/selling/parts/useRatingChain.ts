import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';

import { useLeave } from '@/hooks/navigation/useLeave';
import { RatingGetUnrateProductSoldToBuyerAction, RatingSetDoneAction } from '@/state/SellerRatingBuyerState/actions';

/** Clears `isRating` when the screen closes, and asks for the next unrated purchase. */
export function useRatingChain() {
  const dispatch = useDispatch();
  const leave = useLeave();
  const exit = useRef<'handedOver' | 'postponed'>(undefined);

  useEffect(
    () => () => {
      if (exit.current !== 'handedOver') {
        dispatch(RatingSetDoneAction());
      }
      if (!exit.current) {
        dispatch(RatingGetUnrateProductSoldToBuyerAction());
      }
    },
    [dispatch],
  );

  return {
    /** Leaves the chain to the screen that replaces this one. */
    handOver() {
      exit.current = 'handedOver';
    },
    /** The way out after a failure. It doesn't ask again, which would reopen the same purchase at once. */
    postpone() {
      exit.current = 'postponed';
      leave();
    },
  };
}
