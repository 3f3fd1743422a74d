import type { ScrollViewProps } from 'react-native';

import { type FeedTab, HOME_HEADER_HEIGHT_PX } from '../FeedTabContext';

const SCROLL_END_MS = 150;

/** A browser reports neither drag nor momentum, so the scroll ends when no event has come for a moment. */
export function scrollHandlers({ offsetY, postButtonRef: button }: FeedTab): ScrollViewProps {
  let endTimer: ReturnType<typeof setTimeout> | undefined;
  let lastY = 0;
  /** Where the scroll started or last changed direction. */
  let turnY = 0;

  const markTurn = () => {
    turnY = lastY;
    offsetY.setValue(lastY);
  };

  return {
    onScroll: ({ nativeEvent }) => {
      const { y } = nativeEvent.contentOffset;
      if ((y - lastY) * (lastY - turnY) < 0) {
        markTurn();
      }
      // Each value re-renders the tab's frame, and the header stops moving after its own height in one direction.
      if (Math.abs(lastY - turnY) < HOME_HEADER_HEIGHT_PX) {
        offsetY.setValue(y);
      }
      lastY = y;

      if (!endTimer) {
        button.current?.animatedHide();
      }
      clearTimeout(endTimer);
      endTimer = setTimeout(() => {
        endTimer = undefined;
        markTurn();
        button.current?.animatedShow();
      }, SCROLL_END_MS);
    },
  };
}
