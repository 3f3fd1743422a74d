import { createContext, type RefObject, use } from 'react';
import { Animated } from 'react-native';

export interface PostButtonHandle {
  /** Fades the button in, or out with `hide`; of calls within 400 ms the last one counts. */
  animatedShow: (delay?: number, hide?: boolean) => void;
  animatedHide: (delay?: number) => void;
}

export interface FeedTab {
  /** How far this page has scrolled; the tab's header follows it. */
  offsetY: Animated.Value;
  postButtonRef: RefObject<PostButtonHandle | null>;
}

/** Outside the home tab a page scrolls with nothing that follows it. */
export const FeedTabContext = createContext<FeedTab>({
  offsetY: new Animated.Value(0),
  postButtonRef: { current: null },
});

export const FeedTabProvider = FeedTabContext.Provider;
export const useFeedTab = (): FeedTab => use(FeedTabContext);

export const MARGIN_BOTTOM_POST_BUTTON = 16;

/** While the header shows, this much of a page's bottom lies below the tab's edge. */
export const HOME_HEADER_HEIGHT = 56;
