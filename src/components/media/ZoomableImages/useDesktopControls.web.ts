import { useEffect } from 'react';

import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { useWheel } from '@/platform/wheel/useWheel';

import type { DesktopControls } from './useDesktopControls';

export function useDesktopControls({ onStep, onZoom, onCancel }: DesktopControls): void {
  useBackButton(onCancel);
  useWheel(onZoom);

  const press = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'ArrowRight') {
      onStep(1);
    } else if (key === 'ArrowLeft') {
      onStep(-1);
    }
  });

  useEffect(() => {
    const onKeyDown = (event: KeyboardEvent) => press(event);
    window.addEventListener('keydown', onKeyDown);
    return () => window.removeEventListener('keydown', onKeyDown);
  }, []);
}
