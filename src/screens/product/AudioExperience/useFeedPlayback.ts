import { useIsFocused } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { useVoiceTrack } from '@/hooks/audio/useVoiceTrack';
import { useIsAppForeground } from '@/hooks/lifecycle/useIsVisible';
import type { ProductDetailModel } from '@/models/products';
import { type Playback, player } from '@/platform/audio/player';

import { createTrack } from './createTrack';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

const REWIND_S = 0.5;
/** Scroll offsets are rounded to the screen's pixels. */
const SNAP_TOLERANCE_PX = 2;

const getStart = ({ position, isPlaying }: Playback = { position: 0, isPlaying: true }) => ({
  position: position > REWIND_S ? position - REWIND_S : position,
  isPlaying,
});

/** Plays the pitch of the page that fills the screen, and pauses while the pager moves. Spread `scrollProps` on it. */
export function useFeedPlayback(items: ProductDetailModel[], pageHeight: number) {
  const isFocused = useIsFocused();
  const isForeground = useIsAppForeground();
  const [page, setPage] = useState(0);
  const [isMoving, setMoving] = useState(false);
  const gesture = useRef({ isMoving: false, isDragging: false });

  // The background starts the pitch over, unless the feed is covered and has a position to return to.
  const item = isForeground || !isFocused ? items[page] : undefined;
  useVoiceTrack(item && createTrack(item), { isFocused, repeats: true, getStart });

  const follow = ({ nativeEvent: { contentOffset } }: ScrollEvent) => {
    const nearest = Math.max(0, Math.min(items.length - 1, Math.round(contentOffset.y / pageHeight)));
    const isAtRest =
      !gesture.current.isDragging && Math.abs(contentOffset.y - nearest * pageHeight) <= SNAP_TOLERANCE_PX;
    if (isAtRest) {
      setPage(nearest);
    }
    if (isAtRest === gesture.current.isMoving) {
      gesture.current.isMoving = !isAtRest;
      setMoving(!isAtRest);
      if (isFocused && !isAtRest) {
        player.pause();
      } else if (isFocused && items[nearest]?.product.id === item?.product.id) {
        player.play();
      }
    }
  };

  const onDrag = (event: ScrollEvent, isDragging: boolean) => {
    gesture.current.isDragging = isDragging;
    follow(event);
  };

  // A browser reports only `onScroll`.
  const scrollProps = {
    onScroll: follow,
    onScrollBeginDrag: (event: ScrollEvent) => onDrag(event, true),
    onScrollEndDrag: (event: ScrollEvent) => onDrag(event, false),
    onMomentumScrollEnd: follow,
  };
  return { page, isMoving, scrollProps };
}
