import { useLatestCallback } from './useLatestCallback';

/**
 * Replaces React 19.2's `useEffectEvent`, which keeps the first render's callback inside `memo` components. The name is
 * kept so that lint applies the same rules: call it only in effects, and omit it from dependencies.
 */
export const useEffectEvent = useLatestCallback;
