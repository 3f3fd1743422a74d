import { useLeave } from './useLeave';

/** Returns a picker's press handler, which closes the screen and calls back `delayMs` later. */
export function usePick<Value>(onCallBack: ((value: Value) => void) | undefined, delayMs: number) {
  const leave = useLeave();
  return (value: Value) => {
    if (onCallBack) {
      leave();
      setTimeout(() => onCallBack(value), delayMs);
    }
  };
}
