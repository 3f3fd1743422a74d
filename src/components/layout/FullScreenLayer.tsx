import type { ReactNode } from 'react';
// eslint-disable-next-line no-restricted-imports
import { Modal, Platform, StyleSheet, View } from 'react-native';

import { useBackButton } from '@/hooks/navigation/useBackButton';
import { OverWindow } from '@/platform/overWindow/OverWindow';
import { useIsProviderPageOpen } from '@/platform/overWindow/providerPage';

interface FullScreenLayerProps {
  /** Called by Android's back button, or by Escape in the browser. */
  onClose: () => void;
  children: ReactNode;
}

/** Shows its children above every screen, sheet and dialog. */
export function FullScreenLayer({ onClose, children }: FullScreenLayerProps) {
  // In the browser a modal doesn't keep Escape from closing the screen under it.
  useBackButton(onClose);
  const isHidden = useIsProviderPageOpen();

  return Platform.OS === 'ios' ? (
    // iOS can't present a second modal over an open sheet.
    <OverWindow isModal={!isHidden}>
      <View collapsable={false} style={isHidden ? styles.hidden : styles.shown}>
        {children}
      </View>
    </OverWindow>
  ) : (
    <Modal animationType="fade" navigationBarTranslucent statusBarTranslucent onRequestClose={onClose}>
      {children}
    </Modal>
  );
}

const styles = StyleSheet.create({ shown: { flex: 1 }, hidden: { display: 'none' } });
