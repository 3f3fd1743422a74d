import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, Modal, Platform, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { ToastHost } from '@/components/feedback/ToastHost';
import { useEffectEvent } from '@/platform/react/useEffectEvent';

import type { BottomSheetProps } from './BottomSheet';
import { SheetPanel } from './SheetPanel';

/** Sliding: on its way out. Leaving: out of sight, while the phone takes its window away. */
type Stage = 'closed' | 'open' | 'sliding' | 'leaving';

/** iOS says when the window has gone, but not if it never came up, as when another one was in its way. */
const LONGEST_LEAVE = Platform.OS === 'android' ? 0 : 500;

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
  // What several calls within one event see of each other.
  const now = useRef<Stage>('closed');
  const next = useRef<{ action?: () => void; reopens?: boolean }>({});
  const risen = useSharedValue(0);

  const enter = (entered: Stage) => {
    now.current = entered;
    setStage(entered);
  };

  const open = () => {
    if (now.current === 'closed') {
      // It belongs to a field behind the sheet; iOS would bring it back when the sheet has gone.
      Keyboard.dismiss();
      enter('open');
    } else if (now.current !== 'open') {
      next.current.reopens = true;
    }
  };

  const rise = () => {
    if (now.current === 'open') {
      risen.set(withTiming(1, { duration: openDuration }));
    }
  };

  const close = (onClosed?: () => void) => {
    if (now.current === 'closed') {
      onClosed?.();
      return;
    }
    next.current = { action: next.current.action ?? onClosed };
    if (now.current === 'open') {
      enter('sliding');
      Keyboard.dismiss();
      risen.set(withTiming(0, { duration: closeDuration }, () => scheduleOnRN(enter, 'leaving')));
    }
  };

  const finish = () => {
    if (now.current !== 'leaving') {
      return;
    }
    const { action, reopens } = next.current;
    next.current = {};
    enter('closed');
    onClose?.();
    action?.();
    if (reopens) {
      open();
    }
  };

  const finishAnyway = useEffectEvent(finish);
  useEffect(() => {
    if (stage === 'leaving') {
      const waiting = setTimeout(() => finishAnyway(), LONGEST_LEAVE);
      return () => clearTimeout(waiting);
    }
  }, [stage]);

  useImperativeHandle(ref, () => ({ open, close }));

  return (
    <Modal
      navigationBarTranslucent
      statusBarTranslucent
      transparent
      visible={stage === 'open' || stage === 'sliding'}
      onDismiss={finish}
      onRequestClose={() => close()}
      onShow={rise}
    >
      <GestureHandlerRootView style={styles.screen}>
        <SheetPanel
          {...panel}
          closeOnDragDown={closeOnDragDown}
          closeOnPressMask={closeOnPressMask}
          isTouchable={stage === 'open'}
          risen={risen}
          onDismiss={() => close()}
        />
        <ToastHost />
      </GestureHandlerRootView>
    </Modal>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
