import { Animated, Platform, type ScrollViewProps } from 'react-native';

import type { FeedTab } from '../FeedTabContext';

/** Drives the tab's header from the scroll offset, and hides the post button while scrolling. */
export function scrollHandlers({ offsetY, postButtonRef: button }: FeedTab): ScrollViewProps {
  return {
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], { useNativeDriver: true }),
    onScrollBeginDrag: () => button.current?.animatedHide(),
    onMomentumScrollEnd: () => button.current?.animatedShow(),
    // Android fires onMomentumScrollEnd after every drag, iOS only after a fling.
    ...(Platform.OS === 'ios' && {
      onScrollEndDrag: () => button.current?.animatedShow(500),
      onMomentumScrollBegin: () => button.current?.animatedShow(0, true),
    }),
  };
}
