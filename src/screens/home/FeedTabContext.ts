import { createContext, type RefObject, use } from 'react';
import { Animated } from 'react-native';

import type { FloatingButtonHandle } from '@/components/buttons/FloatingButton';

export interface FeedTab {
  /** This page's scroll offset, which drives the tab's header. */
  offsetY: Animated.Value;
  postButtonRef: RefObject<FloatingButtonHandle | null>;
}

/** The default value lets a page render outside the home tab. */
const FeedTabContext = createContext<FeedTab>({
  offsetY: new Animated.Value(0),
  postButtonRef: { current: null },
});

export const FeedTabProvider = FeedTabContext.Provider;
export const useFeedTab = (): FeedTab => use(FeedTabContext);

export const MARGIN_BOTTOM_POST_BUTTON = 16;

/** While the header is visible, this much of a page extends below the bottom of the tab. */
export const HOME_HEADER_HEIGHT_PX = 56;
