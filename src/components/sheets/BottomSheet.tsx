import { type Ref, useImperativeHandle, useRef } from 'react';

import { deferredComponent } from '@/components/deferred/deferredComponent';
import { loadDeferredChunk, useDeferredChunk } from '@/platform/deferredChunk/deferredChunk';
import { InfoAlert } from '@/utils/functional/alerts';

import type { SheetPanelProps } from './SheetPanel';

export interface BottomSheetRef {
  open: () => void;
  /**
   * `onClosed` runs once the sheet has closed, or `delayMs` later. Run the chosen action there: iOS can't present another
   * sheet, dialog or picker earlier. Until it runs, the sheet can't be opened, and further callbacks are dropped.
   */
  close: (onClosed?: () => void, delayMs?: number) => void;
}

export interface BottomSheetProps extends Pick<SheetPanelProps, 'height' | 'customStyles' | 'children'> {
  ref?: Ref<BottomSheetRef>;
  openDuration?: number;
  closeDuration?: number;
  closeOnDragDown?: boolean;
  closeOnPressMask?: boolean;
  /** Called whenever the sheet has closed, but not when it is unmounted while open. */
  onClose?: () => void;
}

const AnimatedSheet = deferredComponent(() => import('./AnimatedSheet'), 'AnimatedSheet');

/** A panel that slides up from the bottom, over everything else on the screen; see `useSheetHeight` for its height. */
export function BottomSheet({ ref, ...props }: BottomSheetProps) {
  const isLoaded = useDeferredChunk() === 'loaded';
  const sheet = useRef<BottomSheetRef>(null);
  // In the browser `open` may be called before the sheet's code has loaded.
  const isOpenPending = useRef(false);

  const cancelPendingOpen = () => {
    if (isOpenPending.current) {
      isOpenPending.current = false;
      props.onClose?.();
    }
  };

  const openOnceLoaded = async () => {
    isOpenPending.current = true;
    if (!(await loadDeferredChunk()) && isOpenPending.current) {
      cancelPendingOpen();
      InfoAlert('Mất kết nối!', 'Vui lòng kiểm tra internet của bạn.');
    }
  };

  const attach = (mounted: BottomSheetRef | null) => {
    sheet.current = mounted;
    if (mounted && isOpenPending.current) {
      isOpenPending.current = false;
      mounted.open();
    }
  };

  useImperativeHandle(ref, () => ({
    open: () => (sheet.current ? sheet.current.open() : void openOnceLoaded()),
    close(onClosed, delayMs) {
      cancelPendingOpen();
      return sheet.current ? sheet.current.close(onClosed, delayMs) : onClosed?.();
    },
  }));

  return isLoaded ? <AnimatedSheet {...props} ref={attach} /> : null;
}
