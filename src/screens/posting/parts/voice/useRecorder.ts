import { useEffect, useRef, useState } from 'react';

import { type Recording, type RecordProgress, startRecording } from '@/platform/audio/recorder';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { showToastEx } from '@/utils/showToastEx';

import { checkPermissionRecord } from './checkPermissionRecord';

export const MAX_TIME_RECORD = 60;

export type RecordStatus = 'START' | 'RECORDING' | 'PAUSE' | 'MAX' | 'END';

const NO_PROGRESS: RecordProgress = { recordSecs: 0, recordMetering: 0 };

const showFailure = () => showToastEx('Có lỗi xảy ra, vui lòng thử lại.');

/** One recording at a time. `onRefused` is called when the microphone may not be used. */
export function useRecorder(onRefused: () => void) {
  const [status, setStatus] = useState<RecordStatus>('START');
  const [progress, setProgress] = useState(NO_PROGRESS);
  const recording = useRef<Recording>(undefined);
  /** Identifies the start in flight; a start that finds it changed has been cancelled. */
  const starting = useRef<object>(undefined);
  const [isStarting, setStarting] = useState(false);

  /** Resolves with the file's URI, if there was a recording and it could be written. */
  const stop = async () => {
    const stopped = recording.current;
    recording.current = undefined;
    starting.current = undefined;
    setStarting(false);
    return stopped?.stop().catch(() => undefined);
  };

  const stopOnUnmount = useEffectEvent(stop);
  useEffect(() => () => void stopOnUnmount(), []);

  const reset = () => {
    setStatus('START');
    setProgress(NO_PROGRESS);
  };

  const onProgress = (next: RecordProgress) => {
    if (next.recordSecs < MAX_TIME_RECORD) {
      setProgress(next);
    } else {
      recording.current?.pause();
      setStatus('MAX');
      setProgress({ recordSecs: MAX_TIME_RECORD, recordMetering: 0 });
    }
  };

  /** Drops what has been recorded, and records into a new file. */
  const start = async () => {
    if (starting.current) {
      return;
    }
    const stopping = stop();
    const attempt = (starting.current = {});
    setStarting(true);
    const isCancelled = () => starting.current !== attempt;
    reset();
    try {
      await stopping;
      const isAllowed = await checkPermissionRecord();
      const started = isAllowed && !isCancelled() ? await startRecording(onProgress) : undefined;
      if (!isAllowed) {
        onRefused();
      } else if (isCancelled()) {
        await started?.stop();
      } else {
        recording.current = started;
        setStatus('RECORDING');
      }
    } catch {
      if (!isCancelled()) {
        showFailure();
      }
    } finally {
      if (!isCancelled()) {
        starting.current = undefined;
        setStarting(false);
      }
    }
  };

  const switchTo = (next: 'RECORDING' | 'PAUSE') => {
    try {
      recording.current?.[next === 'PAUSE' ? 'pause' : 'resume']();
      setStatus(next);
    } catch {
      showFailure();
    }
  };

  /** Resolves with the file's URI, unless nothing was recorded. */
  const finish = async () => {
    const isEmpty = progress.recordSecs === 0;
    setStatus('END');
    setProgress(NO_PROGRESS);
    const uri = await stop();
    if (!uri && !isEmpty) {
      showFailure();
    }
    return isEmpty ? undefined : uri;
  };

  return {
    status,
    /** The permission is being asked for, or the microphone is opening. */
    isStarting,
    ...progress,
    reset,
    stop,
    finish,
    renew: start,
    record: () => (progress.recordSecs === 0 ? start() : switchTo('RECORDING')),
    pause: () => switchTo('PAUSE'),
  };
}
