import { useEffect, useState } from 'react';

import { useInterval } from '@/hooks/timing/useInterval';
import { player } from '@/platform/audio/player';
import type { PlaybackState, Progress } from '@/platform/audio/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

/** Calls `handler` with the player's state, at once, at each change and after each seek. */
function useAudioTrackPlayerEvents(disabled: boolean, handler: (state: PlaybackState) => void): void {
  const onState = useEffectEvent(handler);
  useEffect(() => {
    if (!disabled) {
      onState(player.getState());
      return player.subscribe(state => onState(state));
    }
  }, [disabled]);
}

/** Frozen while `disabled`, since the player may then hold another screen's track. */
export function useAudioPlaybackState(disabled = false): PlaybackState {
  const [state, setState] = useState<PlaybackState>('none');
  useAudioTrackPlayerEvents(disabled, setState);
  return state;
}

/** Read at each player event, and every `periodMs` while the track runs. Frozen while `disabled`. */
export function useAudioProgress(periodMs: number, disabled = false): Progress {
  const [progress, setProgress] = useState<Progress>({ position: 0, duration: 0 });
  const state = useAudioPlaybackState(disabled);
  const read = () => setProgress(player.getProgress());

  useAudioTrackPlayerEvents(disabled, read);
  useInterval(read, !disabled && (state === 'playing' || state === 'buffering') ? periodMs : null);
  return progress;
}
