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
  let offset = 0;
  let startedAt = 0;
  const getPosition = () => {
    const elapsed = offset + (sound.isPlaying ? (Date.now() - startedAt) / 1000 : 0);
    return repeats ? elapsed % DURATION_S : Math.min(elapsed, DURATION_S);
  };
  const moveTo = (position: number) => {
    offset = position;
    startedAt = Date.now();
  };
  const enter = (state: SoundState) => {
    moveTo(getPosition());
    sound.isPlaying = state === 'playing';
    onState(state);
  };

  const sound = { url, isPlaying: false, getPosition };
  sounds.add(sound);
  const loading = setTimeout(enter, LOAD_MS, url.includes('broken') ? 'stopped' : 'paused');
  return {
    play: () => enter('playing'),
    pause: () => enter('paused'),
    seekTo: async position => moveTo(position),
    getProgress: () => ({ position: getPosition(), duration: DURATION_S }),
    release() {
      clearTimeout(loading);
      sounds.delete(sound);
    },
  };
};

/** How much a recorder must have heard to end its file. */
const MIN_RECORDING_MS = 700;
const recorders = new Set<object>();
let recordingCount = 0;

export const isMicrophoneOn = () => recorders.size > 0;

/** Replaces the platform's recorder. Each one writes a new file. As on Android, ending it names no file if that is broken. */
export function createRecorder() {
  let recordedMs = 0;
  let startedAt = 0;
  const getDuration = () => recordedMs + (recorder.isRecording ? Date.now() - startedAt : 0);
  const recorder = {
    uri: `file:///recording-${++recordingCount}.m4a`,
    isRecording: false,
    prepareToRecordAsync: async () => void recorders.add(recorder),
    record() {
      startedAt = Date.now();
      recorder.isRecording = true;
    },
    pause() {
      recordedMs = getDuration();
      recorder.isRecording = false;
    },
    getStatus: (): object => ({ isRecording: recorder.isRecording, durationMillis: getDuration(), metering: -40 }),
    async stop() {
      recorder.pause();
      return recordedMs < MIN_RECORDING_MS ? {} : { url: recorder.uri };
    },
    release: () => void recorders.delete(recorder),
  };
  return recorder;
}
