import { type ReactNode, useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';
import { FullWindowOverlay } from 'react-native-screens';

import { AppSpaces } from '@/theme/sizes';
import { addToastHost, type Toast } from '@/utils/showToastEx';

import { ToastMessage } from './ToastMessage';

/** On iOS a screen or sheet that the phone itself presents lies over everything else that the app draws. */
const Layer = ({ children }: { children: ReactNode }) =>
  Platform.OS === 'ios' ? (
    <FullWindowOverlay unstable_accessibilityContainerViewIsModal={false}>{children}</FullWindowOverlay>
  ) : (
    children
  );

/** Shows the messages of `showToastEx` over every screen. Each `Modal` needs one of its own, as its last child. */
export function ToastHost() {
  const [toast, setToast] = useState<Toast>();
  useEffect(() => addToastHost(setToast), []);

  const news = toast?.stage === 'coming' ? toast.text : undefined;
  useEffect(() => {
    if (news && Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibility(news);
    }
  }, [news]);

  const message = toast && (
    <View style={[styles.screen, toast.position === 'bottom' && styles.bottom]}>
      <ToastMessage key={toast.text} {...toast} />
    </View>
  );
  return (
    <View aria-live="polite" style={styles.layer}>
      {message && <Layer>{message}</Layer>}
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: AppSpaces.S32,
    pointerEvents: 'box-none',
  },
  bottom: { justifyContent: 'flex-end', paddingBottom: AppSpaces.S100 },
});
