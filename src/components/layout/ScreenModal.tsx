import { useEffect, useState } from 'react';
// eslint-disable-next-line no-restricted-imports
import { Modal, type ModalProps, Platform } from 'react-native';

import { useIsCovered } from '@/hooks/navigation/useIsCovered';

/** iOS ignores a modal that opens while a popup or a sheet is closing, and it would then count as open. */
const CLOSING_MS = Platform.OS === 'ios' ? 500 : 0;

/** A modal of one screen. It hides while another covers that screen, such as one that a link or a push message opened. */
export function ScreenModal({ visible, ...props }: ModalProps) {
  const isCovered = useIsCovered();
  const [isHeld, setHeld] = useState(isCovered);
  if (isCovered && !isHeld) {
    setHeld(true);
  }
  useEffect(() => {
    if (isHeld && !isCovered) {
      const timer = setTimeout(() => setHeld(false), CLOSING_MS);
      return () => clearTimeout(timer);
    }
  }, [isHeld, isCovered]);

  return <Modal {...props} visible={visible && !isHeld} />;
}
