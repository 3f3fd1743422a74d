import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

interface MouseDrag {
  vertical?: boolean;
  onHold?(): void;
  /** `dragged` is the drag distance towards the end of the content, or 0 for a click. */
  onRelease(offset: number, dragged: number): void;
}

/** Lets a mouse drag a scroll view like a touch, horizontally by default. */
export type UseMouseDrag = (
  scroller: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>,
  drag?: MouseDrag,
) => void;
