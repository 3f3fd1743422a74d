import { type RefObject, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { useMouseDrag } from '@/platform/mouseDrag/useMouseDrag';

interface ScrollRowProps extends ScrollViewProps {
  ref?: RefObject<ScrollView | null>;
}

/** A row that scrolls sideways, in a browser also by dragging it with the mouse. */
export function ScrollRow({ ref, ...others }: ScrollRowProps) {
  const ownRef = useRef<ScrollView>(null);
  const scroller = ref ?? ownRef;
  useMouseDrag(scroller);
  return <ScrollView {...others} ref={scroller} horizontal showsHorizontalScrollIndicator={false} />;
}
