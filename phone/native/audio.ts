import { existsSync, mkdirSync, readdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';

import { Platform } from 'react-native';

import { fakeExpoModules } from '../harness/nativeModules';

import { cache } from './files';
import { permissions } from './permissions';

const DURATION_S = 20;
const LOAD_MS = 20;
/** How much Android must have heard before it can end the file. */
const MIN_RECORDING_MS = 500;
const recordings = join(cache, Platform.OS === 'ios' ? 'ExpoAudio' : 'Audio');
const recordingPath = join(recordings, 'recording.m4a');

/** The recordings that nobody has deleted. */
export const cachedRecordings = () => (existsSync(recordings) ? readdirSync(recordings) : []);

export const audio = {
  /** The native players and recorders that haven't been released. */
  players: new Set<AudioPlayer>(),
  recorders: new Set<AudioRecorder>(),
  mode: {} as { allowsRecording?: boolean; playsInSilentMode?: boolean; shouldPlayInBackground?: boolean },
};

class AudioPlayer {
  loop = false;
  playing = false;
  isLoaded = false;
  currentTime = 0;
  /** What the lock screen shows. Its buttons call `play` and `pause` natively. */
  lockScreen?: { title?: string; artist?: string };
  private listeners = new Set<(status: object) => void>();

  constructor(readonly source: { uri: string }) {
    audio.players.add(this);
    setTimeout(() => audio.players.has(this) && this.update({ isLoaded: true }), LOAD_MS);
  }

  get duration() {
    return this.isLoaded ? DURATION_S : 0;
  }

  get currentStatus() {
    return { playing: this.playing, isLoaded: this.isLoaded, isBuffering: !this.isLoaded, error: null };
  }

  private update(change: Partial<AudioPlayer>) {
    if (!audio.players.has(this)) {
      throw new Error('Cannot use shared object that was already released');
    }
    Object.assign(this, change);
    setTimeout(() => this.listeners.forEach(listener => listener(this.currentStatus)));
  }

  addListener(_event: string, listener: (status: object) => void) {
    this.listeners.add(listener);
    return { remove: () => this.listeners.delete(listener) };
  }

  play = () => this.update({ playing: true });
  pause = () => this.update({ playing: false });
  seekTo = async (currentTime: number) => this.update({ currentTime });
  setActiveForLockScreen = (_active: boolean, lockScreen: object) => this.update({ lockScreen });
  remove = () => this.update({});
  release = () => audio.players.delete(this);
}

class AudioRecorder {
  uri = pathToFileURL(recordingPath).href;
  isRecording = false;
  private isPrepared = false;
  private recordedMs = 0;
  private startedAt = 0;

  constructor() {
    audio.recorders.add(this);
  }

  async prepareToRecordAsync() {
    mkdirSync(recordings, { recursive: true });
    writeFileSync(recordingPath, '\0\0\0\x10ftypM4A \0\0\0\0');
    this.isPrepared = true;
  }

  record() {
    if (permissions.given.microphone !== 'granted' || (Platform.OS === 'ios' && !audio.mode.allowsRecording)) {
      throw new Error('Recording is not allowed');
    }
    this.isRecording = this.isPrepared;
    this.startedAt = Date.now();
  }

  pause() {
    this.recordedMs = this.getStatus().durationMillis;
    this.isRecording = false;
  }

  getStatus() {
    const durationMillis = this.recordedMs + (this.isRecording ? Date.now() - this.startedAt : 0);
    return { isRecording: this.isRecording, durationMillis, metering: -30 };
  }

  /** Only Android answers. Its answer names no file if that is broken. */
  async stop() {
    this.pause();
    const isBroken = this.recordedMs < MIN_RECORDING_MS;
    return Platform.OS === 'android' ? { isRecording: false, ...(!isBroken && { url: this.uri }) } : null;
  }

  release = () => audio.recorders.delete(this);
}

fakeExpoModules({
  ExpoAudio: {
    AudioPlayer,
    AudioRecorder,
    async setAudioModeAsync(mode: typeof audio.mode) {
      if (Platform.OS === 'ios' && !mode.playsInSilentMode && (mode.allowsRecording || mode.shouldPlayInBackground)) {
        throw new Error('Impossible audio mode');
      }
      audio.mode = mode;
    },
  },
});
