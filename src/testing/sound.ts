import type { OpenSound, SoundState } from '@/platform/audio/types';

const DURATION_S = 20.4;
const LOAD_MS = 50;

const sounds = new Set<{ url: string; isPlaying: boolean; getPosition(): number }>();

/** The links that sound now, each with its position in seconds. */
export const audible = () =>
  [...sounds].filter(sound => sound.isPlaying).map(({ url, getPosition }) => [url, getPosition()] as const);

/** The links that the platform still holds a player for. */
export const loadedSounds = () => [...sounds].map(({ url }) => url);

export const setup = async () => {};
export const setRecordingMode = setup;

/** Replaces the platform's player. A track takes 50 ms to load and lasts 20.4 s; a link with "broken" in it fails. */
export const openSound: OpenSound = ({ url }, repeats, onState) => {
  let lastPosition = 0;
  let lastMoveAt = 0;
  const getPosition = () => {
    const playedSince = sound.isPlaying ? (Date.now() - lastMoveAt) / 1000 : 0;
    const position = lastPosition + playedSince;
    return repeats ? position % DURATION_S : Math.min(position, DURATION_S);
  };
  const moveTo = (position: number) => {
    lastPosition = position;
    lastMoveAt = Date.now();
  };
  const setState = (state: SoundState) => {
    moveTo(getPosition());
    sound.isPlaying = state === 'playing';
    onState(state);
  };

  const sound = { url, isPlaying: false, getPosition };
  sounds.add(sound);
  const loading = setTimeout(setState, LOAD_MS, url.includes('broken') ? 'stopped' : 'paused');
  return {
    play: () => setState('playing'),
    pause: () => setState('paused'),
    seekTo: async position => moveTo(position),
    getProgress: () => ({ position: getPosition(), duration: DURATION_S }),
    release() {
      clearTimeout(loading);
      sounds.delete(sound);
    },
  };
};
