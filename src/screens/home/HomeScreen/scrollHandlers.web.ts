import type { ScrollViewProps } from 'react-native';

import type { FeedTab } from '../FeedTabContext';

const AT_REST = 150;

/** A browser tells of neither drag nor momentum: the list moves until no scroll has come for a moment. */
export function scrollHandlers({ offsetY, postButtonRef: button }: FeedTab): ScrollViewProps {
  let resting: ReturnType<typeof setTimeout> | undefined;
  return {
    onScroll: ({ nativeEvent }) => {
      offsetY.setValue(nativeEvent.contentOffset.y);
      if (!resting) {
        button.current?.animatedHide();
      }
      clearTimeout(resting);
      resting = setTimeout(() => {
        resting = undefined;
        button.current?.animatedShow();
      }, AT_REST);
    },
  };
}
