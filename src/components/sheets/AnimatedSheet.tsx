import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ToastHost } from '@/components/feedback/ToastHost';
import { ScreenModal } from '@/components/layout/ScreenModal';
import { useLater } from '@/hooks/timing/useLater';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

import type { BottomSheetProps } from './BottomSheet';
import { SheetPanel } from './SheetPanel';

/** "sliding": animating out. "leaving": off screen, waiting for the native modal to be dismissed. */
type Stage = 'closed' | 'open' | 'sliding' | 'leaving';

/** Fallback for iOS, which skips `onDismiss` if the modal was never presented, e.g. because another one was open. */
const DISMISS_TIMEOUT_MS = Platform.OS === 'android' ? 0 : 500;

export function AnimatedSheet({
  ref,
  openDuration = 250,
  closeDuration = 250,
  closeOnDragDown = true,
  closeOnPressMask = true,
  onClose,
  ...panel
}: BottomSheetProps) {
  const [stage, setStage] = useState<Stage>('closed');
  // Mirrors `stage` synchronously, for several calls within one event.
  const stageRef = useRef<Stage>('closed');
  // The action that was chosen in the sheet, until it runs.
  const choice = useRef<{ action: () => void; delayMs: number }>(undefined);
  const reopens = useRef(false);
  const later = useLater();
  const progress = useSharedValue(0);

  const goToStage = (nextStage: Stage) => {
    stageRef.current = nextStage;
    setStage(nextStage);
  };

  const open = () => {
    if (choice.current) {
      return;
    }
    if (stageRef.current === 'closed') {
      // iOS would otherwise restore the keyboard of a field behind the sheet after it closes.
      Keyboard.dismiss();
      goToStage('open');
    } else if (stageRef.current !== 'open') {
      reopens.current = true;
    }
  };

  const slideIn = () => {
    if (stageRef.current === 'open') {
      progress.set(withTiming(1, { duration: openDuration }));
    }
  };

  const close = (onClosed?: () => void, delayMs = 0) => {
    reopens.current = false;
    if (choice.current) {
      return;
    }
    if (stageRef.current === 'closed') {
      onClosed?.();
      return;
    }
    choice.current = onClosed && { action: onClosed, delayMs };
    if (stageRef.current === 'open') {
      goToStage('sliding');
      Keyboard.dismiss();
      progress.set(withTiming(0, { duration: closeDuration }, () => scheduleOnRN(goToStage, 'leaving')));
    }
  };

  const runChoice = () => {
    const action = choice.current?.action;
    choice.current = undefined;
    action?.();
  };

  const finish = () => {
    if (stageRef.current !== 'leaving') {
      return;
    }
    goToStage('closed');
    onClose?.();
    if (reopens.current) {
      reopens.current = false;
      open();
    }
    // Without a delay at once, because `onClose` may unmount the sheet.
    if (choice.current?.delayMs) {
      later(runChoice, choice.current.delayMs);
    } else {
      runChoice();
    }
  };

  const finishOnTimeout = useEffectEvent(finish);
  useEffect(() => {
    if (stage === 'leaving') {
      const timer = setTimeout(() => finishOnTimeout(), DISMISS_TIMEOUT_MS);
      return () => clearTimeout(timer);
    }
  }, [stage]);

  useImperativeHandle(ref, () => ({ open, close }));

  return (
    <ScreenModal
      navigationBarTranslucent
      statusBarTranslucent
      transparent
      visible={stage === 'open' || stage === 'sliding'}
      onDismiss={finish}
      onRequestClose={() => close()}
      onShow={slideIn}
    >
      <GestureHandlerRootView style={styles.screen}>
        <SheetPanel
          {...panel}
          closeOnDragDown={closeOnDragDown}
          closeOnPressMask={closeOnPressMask}
          isTouchable={stage === 'open'}
          progress={progress}
          onDismiss={() => close()}
        />
        <ToastHost />
      </GestureHandlerRootView>
    </ScreenModal>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
