// eslint-disable-next-line no-restricted-imports
import { Modal, type ModalProps } from 'react-native';

import { useIsCovered } from '@/hooks/navigation/useIsCovered';

/** A modal of one screen. It hides while another covers that screen, such as one that a link or a push message opened. */
export function ScreenModal({ visible, ...props }: ModalProps) {
  const isCovered = useIsCovered();
  return <Modal {...props} visible={visible && !isCovered} />;
}
