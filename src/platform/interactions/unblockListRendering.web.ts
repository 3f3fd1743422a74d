import { InteractionManager } from 'react-native';

const FRAME_MS = 16;

/**
 * On the web a list renders more rows only while idle with no animation running, so it would stay empty under a looping
 * shimmer. This turns that waiting off.
 */
export function unblockListRendering(): void {
  InteractionManager.createInteractionHandle = () => -1;
  InteractionManager.setDeadline(FRAME_MS);
}
