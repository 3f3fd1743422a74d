import { useLatestCallback } from './useLatestCallback';

/**
 * React 19.2's own keeps the function of the first render for good inside `memo`; a hook can't know where it is used.
 * Lint knows this name: it belongs in effects alone, and not among their dependencies.
 */
export const useEffectEvent = useLatestCallback;
