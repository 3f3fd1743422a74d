import { getReadableUri } from '../localFiles/localFiles';

import { openSound, setup } from './sound';
import type { PlaybackState, Progress, Sound, SoundState, VoiceTrack } from './types';

export interface Playback {
  /** In seconds. */
  position: number;
  isPlaying: boolean;
}

interface Session {
  /** Absent until `setup` has finished. */
  sound?: Sound;
  /** What to do once the track has loaded. */
  pending?: Playback;
}

/** Players stop a little short of the duration that they report. */
export const END_TOLERANCE_S = 0.1;

const listeners = new Set<(state: PlaybackState) => void>();
let state: PlaybackState = 'none';
let current: Session | undefined;

const notify = () => listeners.forEach(listener => listener(state));

function setState(next: PlaybackState): void {
  if (next !== state) {
    state = next;
    notify();
  }
}

/** A native player throws when it can't get the audio session, as during a phone call. */
async function quietly(step: () => unknown): Promise<void> {
  try {
    await step();
  } catch {
    // The state shows that nothing plays.
  }
}

function clear(): void {
  const sound = current?.sound;
  current = undefined;
  quietly(() => sound?.release());
  setState('none');
}

async function start(session: Session, { position }: Playback): Promise<void> {
  // iOS can't seek before the track has loaded.
  if (position > 0) {
    await quietly(() => session.sound?.seekTo(position));
  }
  if (session === current && state === 'connecting') {
    const shouldPlay = session.pending?.isPlaying;
    session.pending = undefined;
    setState('ready');
    if (shouldPlay) {
      play();
    }
  }
}

async function open(session: Session, track: VoiceTrack, repeats: boolean): Promise<void> {
  let isStarting = false;
  const onState = (next: SoundState) => {
    if (session !== current || state === 'stopped') {
      return;
    }
    if (next === 'stopped') {
      setState(next);
      return;
    }
    // The first report means that the track has loaded. Those that follow until it has started tell nothing new.
    if (session.pending) {
      if (!isStarting) {
        isStarting = true;
        start(session, session.pending);
      }
      return;
    }
    // A track that has yet to be played reports that it is paused, and stays "ready".
    if (next !== 'paused' || state !== 'ready') {
      setState(next);
    }
  };

  await quietly(setup);
  try {
    const url = await getReadableUri(track.url);
    if (!url) {
      // Without a source, iOS never reports a failure.
      onState('stopped');
    } else if (session === current) {
      session.sound = openSound({ ...track, url }, repeats, onState);
    }
  } catch {
    onState('stopped');
  }
}

/**
 * Replaces whatever the player holds. The returned function empties the player and tells where playback was; it does
 * nothing once another track has taken over.
 */
function load(track: VoiceTrack, { repeats = false, position = 0, isPlaying = false } = {}) {
  clear();
  const session: Session = { pending: { position, isPlaying } };
  current = session;
  setState('connecting');
  open(session, track, repeats);

  return (): Playback | undefined => {
    if (session !== current) {
      return undefined;
    }
    const isRunning = state === 'playing' || state === 'buffering';
    const playback = session.pending ?? { position: getProgress().position, isPlaying: isRunning };
    clear();
    return playback;
  };
}

function setPlaying(isPlaying: boolean): void {
  if (current?.pending) {
    current.pending.isPlaying = isPlaying;
  } else {
    quietly(() => (isPlaying ? current?.sound?.play() : current?.sound?.pause()));
  }
}

const play = () => setPlaying(true);
const pause = () => setPlaying(false);

const loadedSound = () => (current?.pending ? undefined : current?.sound);

const getProgress = (): Progress => loadedSound()?.getProgress() ?? { position: 0, duration: 0 };

/** Runs `then` after the seek, unless another track has taken over meanwhile. */
async function seekTo(seconds: number, then: () => void): Promise<void> {
  const sound = loadedSound();
  await quietly(() => sound?.seekTo(seconds));
  if (sound && sound === loadedSound()) {
    notify();
    then();
  }
}

/** Jumps within the track, and resumes it if it was paused. */
function skip(seconds: number): void {
  const { position, duration } = getProgress();
  const target = Math.max(0, Math.min(duration, position + seconds));
  // A browser starts over when it is told to play at the end.
  seekTo(target, () => state === 'paused' && target < duration && play());
}

/** Plays a paused or ready track, from the start if it has ended; pauses any other. */
function togglePlayback(): void {
  const { position, duration } = getProgress();
  if (state !== 'paused' && state !== 'ready') {
    pause();
  } else if (duration > 0 && position >= duration - END_TOLERANCE_S) {
    seekTo(0, play);
  } else {
    play();
  }
}

/** `listener` is called at each change of state and after each seek. */
function subscribe(listener: (state: PlaybackState) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** The app's only player, so there is one sound at a time. Screens load their track with `useVoiceTrack`. */
export const player = { load, play, pause, togglePlayback, skip, getProgress, getState: () => state, subscribe };
