import { Children, type ReactNode, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, ScrollView } from 'react-native';

import { useAutoplay } from '@/hooks/timing/useAutoplay';
import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';

export interface CarouselProps {
  /** The width of a slide. The last one has to be as wide as the carousel, to reach its left edge. */
  step: number;
  /** How long a slide stays, in ms. */
  interval: number;
  /** The first slide follows the last one. */
  rewinds?: boolean;
  onSnap?: (index: number) => void;
  children: ReactNode;
}

/** A pull by this share of a slide is enough to bring the next one. */
const PULL = 0.15;

/** A row of slides that snaps to each of them and moves on by itself. */
export function Carousel({ step, interval, rewinds = false, onSnap, children }: CarouselProps) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const last = Children.count(children) - 1;
  const hasNext = page < last || (rewinds && page > 0);

  const within = (index: number) => Math.max(0, Math.min(last, Math.round(index)));
  const show = (index: number) => scroller.current?.scrollTo({ x: within(index) * step, animated: true });
  const moveOn = () => show(page < last ? page + 1 : 0);
  const { hold, release, holdProps } = useAutoplay(page, hasNext ? interval : undefined, moveOn);

  useMouseDrag(scroller, {
    onHold: hold,
    onLetGo(offset, pulled) {
      release();
      show(offset / step + Math.sign(pulled) * (0.5 - PULL));
    },
  });

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const index = within(nativeEvent.contentOffset.x / step);
    if (index !== page) {
      setPage(index);
      onSnap?.(index);
    }
  };

  return (
    <ScrollView
      ref={scroller}
      horizontal
      // The browser snaps to each child by this, and knows no interval.
      pagingEnabled={Platform.OS === 'web'}
      snapToInterval={step}
      decelerationRate="fast"
      disableIntervalMomentum
      showsHorizontalScrollIndicator={false}
      scrollsToTop={false}
      scrollEventThrottle={32}
      onScroll={onScroll}
      {...holdProps}
    >
      {children}
    </ScrollView>
  );
}
