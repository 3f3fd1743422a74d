import { Children, type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, Platform, ScrollView } from 'react-native';

import { useAutoplay } from '@/hooks/timing/useAutoplay';
import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';

export interface CarouselRef {
  /** Returns to the first slide. */
  rewind: (animated: boolean) => void;
}

export interface CarouselProps {
  ref?: Ref<CarouselRef>;
  /** Slide width. The last slide must be as wide as the carousel so that it can snap to the left edge. */
  step: number;
  /** Autoplay interval in ms; without it only the user pages. */
  interval?: number;
  /** Returns to the first slide after the last. */
  rewinds?: boolean;
  onSnap?: (index: number) => void;
  children: ReactNode;
}

/** Dragging by this fraction of a slide advances to the next one. */
const SNAP_THRESHOLD_RATIO = 0.15;

/** A snapping horizontal carousel with autoplay. */
export function Carousel({ ref, step, interval, rewinds = false, onSnap, children }: CarouselProps) {
  const scroller = useRef<ScrollView>(null);
  const [page, setPage] = useState(0);
  const last = Children.count(children) - 1;
  const hasNext = page < last || (rewinds && page > 0);

  const clampIndex = (index: number) => Math.max(0, Math.min(last, Math.round(index)));
  const show = (index: number) => scroller.current?.scrollTo({ x: clampIndex(index) * step, animated: true });
  const advance = () => show(page < last ? page + 1 : 0);
  const { hold, release, holdProps } = useAutoplay(page, hasNext ? interval : undefined, advance);

  useMouseDrag(scroller, {
    onHold: hold,
    onRelease(offset, dragged) {
      release();
      show(offset / step + Math.sign(dragged) * (0.5 - SNAP_THRESHOLD_RATIO));
    },
  });

  const snapTo = (index: number) => {
    if (index !== page) {
      setPage(index);
      onSnap?.(index);
    }
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    snapTo(clampIndex(nativeEvent.contentOffset.x / step));

  useImperativeHandle(ref, () => ({
    rewind(animated) {
      scroller.current?.scrollTo({ x: 0, animated });
      snapTo(0);
    },
  }));

  return (
    <ScrollView
      ref={scroller}
      horizontal
      // The web ignores `snapToInterval`, but snaps to each child with `pagingEnabled`.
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
