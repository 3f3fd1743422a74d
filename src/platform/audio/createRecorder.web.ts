import { AudioModule, type AudioRecorder } from 'expo-audio';

// The library's types describe only its native module.
const { AudioRecorderWeb } = AudioModule as unknown as { AudioRecorderWeb: new (options: object) => AudioRecorder };

/** A browser that can't write MP4 falls back to its own format. */
export const createRecorder = (): AudioRecorder =>
  new AudioRecorderWeb({ mimeType: 'audio/mp4', isMeteringEnabled: true });
