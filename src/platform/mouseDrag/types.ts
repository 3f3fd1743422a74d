import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

interface MouseDrag {
  onHold(): void;
  /** `pulled`: how far the content was pulled towards its end; 0 after a click. */
  onLetGo(offset: number, pulled: number): void;
}

/** Lets a mouse pull a horizontal scroll view as a finger does. */
export type UseMouseDrag = (
  scroller: RefObject<Pick<ScrollView, 'getScrollableNode'> | null>,
  drag?: MouseDrag,
) => void;
