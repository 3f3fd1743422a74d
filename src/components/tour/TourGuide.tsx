/*
 * Shares one tour with the app below it and shows the overlay while that tour runs. Steps add
 * themselves to a shared set, which the overlay receives on start. The running flag has its own
 * context, so starting or stopping leaves the tour's context value unchanged and re-renders only
 * the readers of the flag.
 */
import { createContext, type ReactNode, use, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TourOverlay, type TourOverlayProps } from './TourOverlay';
import type { RegisteredStep } from './TourStep';

interface TourGuide {
  /** Whether any step is registered. */
  canStart: () => boolean;
  start: () => void;
  stop: () => void;
}

interface Tour extends TourGuide {
  /**
   * Mutated in place: adding or removing a step renders nothing.
   */
  steps: Set<RegisteredStep>;
}

const TourContext = createContext<Tour | undefined>(undefined);
const RunningContext = createContext(false);

export function useTour(): Tour {
  const tour = use(TourContext);
  if (!tour) {
    throw new Error('A tour needs a TourGuideProvider around it.');
  }
  return tour;
}

/**
 * Narrows the type, so callers of this hook don't see the steps.
 */
export const useTourGuide = (): TourGuide => useTour();

/** Whether a tour is running. */
export const useIsTouring = (): boolean => use(RunningContext);

type TourGuideProviderProps = Pick<TourOverlayProps, 'labels' | 'renderTooltip'> & { children: ReactNode };

/** Guides the user through the views wrapped in `TourStep`, over a dimmed screen. */
export function TourGuideProvider({ children, ...overlayProps }: TourGuideProviderProps) {
  const [isRunning, setRunning] = useState(false);
  // Built once, so its identity is stable and effects that depend on the set don't run again.
  const [tour] = useState<Tour>(() => {
    const steps = new Set<RegisteredStep>();
    return {
      steps,
      // Reads the set at call time, so it must be called when needed and not cached during render.
      canStart: () => steps.size > 0,
      start: () => setRunning(true),
      stop: () => setRunning(false),
    };
  });

  return (
    <TourContext value={tour}>
      {/* Never flattened: toggling aria-hidden would re-parent the app's native views. */}
      <View aria-hidden={isRunning} collapsable={false} style={styles.app}>
        <RunningContext value={isRunning}>{children}</RunningContext>
      </View>
      {isRunning && <TourOverlay {...overlayProps} steps={tour.steps} onStop={tour.stop} />}
    </TourContext>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
