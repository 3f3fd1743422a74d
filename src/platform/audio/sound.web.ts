import type { OpenSound } from './types';

export const setup = async () => {};
export const setRecordingMode: (isOn: boolean) => Promise<void> = setup;

// expo-audio's browser player reports neither loading nor the end, and leaves a refused autoplay unhandled.
export const openSound: OpenSound = ({ url, title, artist, album }, repeats, onState) => {
  const audio = new Audio(url);
  audio.loop = repeats;
  const listeners = new AbortController();
  const on = (event: keyof HTMLMediaElementEventMap, listener: () => void) =>
    audio.addEventListener(event, listener, { signal: listeners.signal });

  on('loadedmetadata', () => onState('paused'));
  on('playing', () => onState('playing'));
  // Each repeat seeks to the start, which isn't worth showing.
  on('waiting', () => audio.seeking || onState('buffering'));
  on('pause', () => onState('paused'));
  on('error', () => onState('stopped'));

  return {
    play() {
      // A browser refuses to play before the user has touched the page; the track then stays ready.
      audio.play().catch(() => undefined);
      if (navigator.mediaSession) {
        navigator.mediaSession.metadata = new MediaMetadata({ title, artist, album });
      }
    },
    pause: () => audio.pause(),
    seekTo: async seconds => void (audio.currentTime = seconds),
    getProgress: () => ({
      position: audio.currentTime,
      duration: Number.isFinite(audio.duration) ? audio.duration : 0,
    }),
    release() {
      listeners.abort();
      audio.pause();
      audio.removeAttribute('src');
      audio.load();
    },
  };
};
