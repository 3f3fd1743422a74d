/** As on Android, a shorter recording leaves no usable file. */
const MIN_RECORDING_MS = 700;
/**
 * A recorder counts from prepareToRecordAsync until release; pausing or stopping it leaves the
 * microphone on.
 */
const openRecorders = new Set<object>();
let recordingCount = 0;

export const isMicrophoneOn = () => openRecorders.size > 0;

/** Replaces the platform's recorder. Each one writes a new file. */
export function createRecorder() {
  let recordedMs = 0;
  let startedAt = 0;
  // Finished stretches plus the running one: 500 ms, a pause of any length, then 300 ms give 800.
  const getDuration = () => recordedMs + (recorder.isRecording ? Date.now() - startedAt : 0);
  const recorder = {
    uri: `file:///recording-${++recordingCount}.m4a`,
    isRecording: false,
    prepareToRecordAsync: async () => void openRecorders.add(recorder),
    record() {
      startedAt = Date.now();
      recorder.isRecording = true;
    },
    pause() {
      // Must come before isRecording turns false, or the running stretch would be lost.
      recordedMs = getDuration();
      recorder.isRecording = false;
    },
    getStatus: (): object => ({ isRecording: recorder.isRecording, durationMillis: getDuration(), metering: -40 }),
    async stop() {
      // Adds the running stretch first, so 699 ms yields no url and 700 ms does.
      recorder.pause();
      return recordedMs < MIN_RECORDING_MS ? {} : { url: recorder.uri };
    },
    release: () => void openRecorders.delete(recorder),
  };
  return recorder;
}
