import { Animated, type ScrollViewProps } from 'react-native';

import { hideWhileScrolling } from '@/components/buttons/FloatingButton';

import type { FeedTab } from '../FeedTabContext';

/** Drives the tab's header from the scroll offset, and hides the post button while scrolling. */
export const scrollHandlers = ({ offsetY, postButtonRef }: FeedTab): ScrollViewProps => ({
  ...hideWhileScrolling(postButtonRef),
  onScroll: Animated.event([{ nativeEvent: { contentOffset: { y: offsetY } } }], { useNativeDriver: true }),
});
