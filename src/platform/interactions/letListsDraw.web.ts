import { InteractionManager } from 'react-native';

const FRAME = 16;

/**
 * In the browser a list draws further rows only while no animation runs and the processor is idle: under a placeholder
 * that shines it would stay empty. This ends that waiting, which phones don't have.
 */
export function letListsDraw(): void {
  InteractionManager.createInteractionHandle = () => -1;
  InteractionManager.setDeadline(FRAME);
}
