import type { AudioRecorder } from 'expo-audio';

import { createRecorder } from './createRecorder';
import { player } from './player';
import { setRecordingMode } from './sound';

/** The period of progress reports, in seconds. */
const TIME_SUB_CALLBACK = 0.2;

export interface RecordProgress {
  recordSecs: number;
  /** The input level in dBFS, or 0 if there is none. */
  recordMetering: number;
}

export interface Recording {
  pause(): void;
  resume(): void;
  /** Frees the microphone, and resolves with the temporary file's URI, or "" if there is no usable one. Call it once. */
  stop(): Promise<string>;
}

/**
 * Resolves with the file's URI, or with "" if Android couldn't end the file, as when it hasn't heard anything yet. The
 * library then leaves the URI out of its answer, which iOS doesn't give and the types don't mention.
 */
async function finishFile(recorder: AudioRecorder): Promise<string> {
  const answer = (await recorder.stop()) as { url?: string } | null | undefined | void;
  return (answer ? answer.url : recorder.uri) ?? '';
}

/** Needs the microphone permission. */
export async function startRecording(onProgress: (progress: RecordProgress) => void): Promise<Recording> {
  // On iOS each pause gives up the audio session a moment later, which would end the recording.
  if (player.getState() === 'playing') {
    player.pause();
  }
  await setRecordingMode(true);
  const recorder = createRecorder();
  const release = () => {
    recorder.release();
    return setRecordingMode(false);
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await release();
    throw error;
  }

  let isPaused = false;
  const timer = setInterval(() => {
    const { isRecording, durationMillis, metering = 0 } = recorder.getStatus();
    if (isRecording && isPaused) {
      // The library resumes even a recorder that the user has paused when the app returns to the foreground.
      recorder.pause();
    } else if (isRecording) {
      onProgress({ recordSecs: durationMillis / 1000, recordMetering: metering });
    }
  }, TIME_SUB_CALLBACK * 1000);

  return {
    pause() {
      isPaused = true;
      if (recorder.isRecording) {
        recorder.pause();
      }
    },
    resume() {
      isPaused = false;
      if (!recorder.isRecording) {
        recorder.record();
      }
    },
    async stop() {
      clearInterval(timer);
      try {
        return await finishFile(recorder);
      } finally {
        await release().catch(() => undefined);
      }
    },
  };
}
