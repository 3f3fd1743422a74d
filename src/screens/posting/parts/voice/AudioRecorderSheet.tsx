/*
 * Records a voice pitch in a bottom sheet and hands the address of the kept file to the owner. The
 * owner opens it through the ref, which also resets the recorder. The controls then drive the
 * recorder, whose status, time and level feed the meters. On "done" the recording is finished, the
 * sheet closed, the file kept and `onDone` called, in that order.
 */
import { type Ref, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Text } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { useChanged } from '@/hooks/lifecycle/useChanged';
import { useIsCovered } from '@/hooks/navigation/useIsCovered';
import { keepFile } from '@/platform/localFiles/localFiles';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { RecordControls } from './RecordControls';
import { RecordProgressLine, RecordTimeScale, RecordWaveform } from './recordMeters';
import { MAX_TIME_RECORD, useRecorder } from './useRecorder';

interface AudioRecorderSheetProps {
  ref?: Ref<BottomSheetRef>;
  /** Receives the address of the kept recording. */
  onDone: (location: string) => void;
  /** Called with true once the recording is finished, and with false after `onDone`. */
  onAwaitsRecording: (awaits: boolean) => void;
}

const CONTENT_HEIGHT_PX = 382;
/** Half of a small screen is too little for the controls. */
const MIN_HEIGHT_PX = 316;
/**
 * Runs alongside `keepFile`, so the longer of the two counts: keeping a file in 100 ms still takes
 * 450 ms, while 600 ms stays 600.
 */
const HAND_OVER_DELAY_MS = 450;

/** Closing it in any way but by "done" drops the recording. */
export function AudioRecorderSheet({ ref, onDone, onAwaitsRecording }: AudioRecorderSheetProps) {
  const sheet = useRef<BottomSheetRef>(null);
  const { bottom } = useSafeAreaInsets();
  // The bottom inset is added to the minimum because the body gives it away as padding. With an
  // inset of 34 the sheet is at least 350 high.
  const height = Math.max(useSheetHeight(CONTENT_HEIGHT_PX, 0.5), MIN_HEIGHT_PX + bottom);
  // Called after several awaits, when the `onDone` of the render that began them may be out of
  // date.
  const handOver = useLatestCallback(onDone);
  // A ref, because `open` must see the change at once and nothing on the screen depends on it.
  const isHandingOver = useRef(false);
  const close = () => sheet.current?.close();

  const recorder = useRecorder(() => {
    close();
    showToastEx('Bạn chưa cấp quyền');
  });
  const { status, recordSecs, recordMetering } = recorder;
  // Pausing keeps what has been recorded so far, which closing the sheet would not.
  useChanged(useIsCovered(), isCovered => isCovered && status === 'RECORDING' && recorder.pause());
  // The meters move in whole seconds, 12.4 counting as 12 and 12.6 as 13, while the written time
  // keeps its decimals.
  const seconds = Math.round(recordSecs);

  useImperativeHandle(ref, () => ({
    open() {
      // Resetting the recorder now would get in the way of the recording that is still being
      // finished or kept.
      if (!isHandingOver.current) {
        sheet.current?.open();
        recorder.reset();
      }
    },
    close,
  }));

  const setHandingOver = (value: boolean) => {
    isHandingOver.current = value;
    onAwaitsRecording(value);
  };

  const done = async () => {
    setHandingOver(true);
    // Has to come before `close`, since closing the sheet stops the recorder and so drops the
    // recording.
    const uri = await recorder.finish();
    close();
    if (uri) {
      const delay = new Promise(resolve => setTimeout(resolve, HAND_OVER_DELAY_MS));
      const [location] = await Promise.all([keepFile(uri), delay]);
      handOver(location);
    }
    // Comes after the address is passed on, so a form that waits for the recording doesn't go on
    // without it. When there was no file, the waiting ends here as well, without a call of
    // `onDone`.
    setHandingOver(false);
  };

  return (
    <BottomSheet ref={sheet} height={height} onClose={recorder.stop}>
      <SheetTitleBar title="Thu âm giọng rao" onPress={close} />
      <View style={[styles.body, { paddingBottom: bottom + AppSpaces.S16 }]}>
        <RecordWaveform maxTime={MAX_TIME_RECORD} timeCurrent={seconds} meteringCurrent={Math.round(recordMetering)} />
        <View>
          <RecordTimeScale size={7} maxTimer={MAX_TIME_RECORD} currentTimer={seconds} />
          <RecordProgressLine max={MAX_TIME_RECORD} current={seconds} />
        </View>
        <Text style={styles.time}>{`${recordSecs.toFixed(2)}s`}</Text>
        <RecordControls
          status={status}
          isStarting={recorder.isStarting}
          onPressRecord={recorder.record}
          onPressPause={recorder.pause}
          onPressRenew={recorder.renew}
          onPressDone={done}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, justifyContent: 'space-between', paddingHorizontal: AppSpaces.S16 },
  time: { color: AppColors.primary_green, fontSize: FSize.S32, fontVariant: ['tabular-nums'], textAlign: 'center' },
});
