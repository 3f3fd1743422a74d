/** "ready": loaded and not yet played. "stopped": the sound couldn't be loaded or broke off. */
export type PlaybackState = 'none' | 'connecting' | 'ready' | 'playing' | 'buffering' | 'paused' | 'stopped';

export interface VoiceTrack {
  id: string | number;
  url: string;
  /** The system's media controls show these three. */
  title?: string;
  artist?: string;
  album?: string;
}

/** In seconds. */
export interface Progress {
  position: number;
  duration: number;
}

/** One track in the platform's player. */
export interface Sound {
  play(): void;
  pause(): void;
  seekTo(seconds: number): Promise<void>;
  getProgress(): Progress;
  release(): void;
}

export type SoundState = Exclude<PlaybackState, 'none' | 'connecting' | 'ready'>;

/** Starts loading a track. `onState` is first called, asynchronously, once it has loaded or failed. */
export type OpenSound = (track: VoiceTrack, repeats: boolean, onState: (state: SoundState) => void) => Sound;
