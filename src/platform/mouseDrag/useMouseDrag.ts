/*
 * A hook that ignores its arguments and does nothing.
 */
import type { UseMouseDrag } from './types';

export const useMouseDrag: UseMouseDrag = () => {};
