/*
 * Listens on the window while the component is mounted.
 */
import { useEffect, useEffectEvent } from 'react';

/** Escape stands for the phone's back button. */
export function useBackButton(onBack: () => void): void {
  // Reads the newest `onBack`, so the listener needn't be replaced on each render.
  const press = useEffectEvent(onBack);

  useEffect(() => {
    const onKeyDown = ({ key }: KeyboardEvent) => {
      if (key === 'Escape') {
        press();
      }
    };
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, []);
}
