import { createContext, type ReactNode, use, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TourOverlay, type TourOverlayProps } from './TourOverlay';
import type { MarkedStep } from './TourStep';

interface TourGuide {
  /** Whether any step is there to be shown. */
  canStart: () => boolean;
  start: () => void;
  stop: () => void;
}

type TourListener = (isRunning: boolean) => void;

interface Tour extends TourGuide {
  steps: Set<MarkedStep>;
  listeners: Set<TourListener>;
}

const TourContext = createContext<Tour | undefined>(undefined);

export function useTour(): Tour {
  const tour = use(TourContext);
  if (!tour) {
    throw new Error('A tour needs a TourGuideProvider around it.');
  }
  return tour;
}

export const useTourGuide = (): TourGuide => useTour();

/** `onStop` follows each `onStart`, by whatever way the tour ends. */
export function useTourEvents(onStart: () => void, onStop: () => void): void {
  const { listeners } = useTour();
  const tell = useEffectEvent((isRunning: boolean) => (isRunning ? onStart() : onStop()));

  useEffect(() => {
    const listener: TourListener = isRunning => tell(isRunning);
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  }, [listeners]);
}

type TourGuideProviderProps = Pick<TourOverlayProps, 'labels' | 'renderTooltip'> & { children: ReactNode };

/** Leads the user through the places that `TourStep` marks, over a dimmed screen. */
export function TourGuideProvider({ children, ...looks }: TourGuideProviderProps) {
  const [isRunning, setRunning] = useState(false);
  const [tour] = useState<Tour>(() => {
    const steps = new Set<MarkedStep>();
    return {
      steps,
      listeners: new Set(),
      canStart: () => steps.size > 0,
      start: () => setRunning(true),
      stop: () => setRunning(false),
    };
  });

  useEffect(() => {
    if (isRunning) {
      tour.listeners.forEach(tell => tell(true));
      return () => tour.listeners.forEach(tell => tell(false));
    }
  }, [isRunning, tour]);

  return (
    <TourContext value={tour}>
      <View aria-hidden={isRunning} style={styles.app}>
        {children}
      </View>
      {isRunning && <TourOverlay {...looks} steps={tour.steps} onStop={tour.stop} />}
    </TourContext>
  );
}

const styles = StyleSheet.create({ app: { flex: 1 } });
