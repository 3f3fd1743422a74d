import { Animated, Platform, type ScrollViewProps } from 'react-native';

import type { FeedTab } from '../FeedTabContext';

/** The tab's header follows the list, and the post button is out of the way while the list moves. */
export function scrollHandlers({ offsetY, postButtonRef: button }: FeedTab): ScrollViewProps {
  return {
    onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], { useNativeDriver: true }),
    onScrollBeginDrag: () => button.current?.animatedHide(),
    onMomentumScrollEnd: () => button.current?.animatedShow(),
    // Android tells of a momentum's end after every drag, iOS only when the list was thrown.
    ...(Platform.OS === 'ios' && {
      onScrollEndDrag: () => button.current?.animatedShow(500),
      onMomentumScrollBegin: () => button.current?.animatedShow(0, true),
    }),
  };
}
