import { useEffect, useRef } from 'react';

import { type Playback, player } from '@/platform/audio/player';
import type { VoiceTrack } from '@/platform/audio/types';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

interface Options {
  isFocused: boolean;
  repeats?: boolean;
  /** How the track starts. `interrupted` is where it was when another screen covered this one. */
  getStart: (interrupted?: Playback) => Partial<Playback> | undefined;
}

/** Keeps `track` in the player while the screen is focused, and takes it out when it is covered or unmounted. */
export function useVoiceTrack(track: VoiceTrack | undefined, { isFocused, repeats, getStart }: Options): void {
  const key = track && `${track.id} ${track.url}`;
  const interrupted = useRef<Playback>(undefined);
  const load = useEffectEvent(() => track && player.load(track, { repeats, ...getStart(interrupted.current) }));

  // Runs after the cleanup below and before the next load, so a new track doesn't inherit the old one's position.
  useEffect(() => {
    interrupted.current = undefined;
  }, [key]);

  useEffect(() => {
    const unload = isFocused ? load() : undefined;
    return unload && (() => void (interrupted.current = unload()));
  }, [key, isFocused]);
}
