/*
 * Registers its state setter as a toast host on mount and draws whatever toast it is handed,
 * centred or near the bottom. The animated toast is loaded on demand, with `StaticToast` in its
 * place until then.
 */
import { useEffect, useState } from 'react';
import { AccessibilityInfo, Platform, StyleSheet, View } from 'react-native';

import { deferredComponent } from '@/components/deferred/deferredComponent';
import { AppSpaces } from '@/theme/sizes';
import { addToastHost, type Toast } from '@/utils/showToastEx';

import { OverlayLayer } from './OverlayLayer';
import { StaticToast } from './StaticToast';

const ToastMessage = deferredComponent(() => import('./ToastMessage'), 'ToastMessage', StaticToast);

/** Shows the messages of `showToastEx` over every screen. Each `Modal` needs one of its own, as its last child. */
export function ToastHost() {
  const [toast, setToast] = useState<Toast>();
  // The return value of `addToastHost` serves as the effect's cleanup.
  useEffect(() => addToastHost(setToast), []);

  // Has a value only in the entering stage, so later stages of the same toast aren't announced
  // again.
  const announcement = toast?.stage === 'entering' ? toast.text : undefined;
  useEffect(() => {
    if (announcement && Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibility(announcement);
    }
  }, [announcement]);

  // The key remounts the message when its text changes, so a new toast doesn't start at the offset
  // to which the last one was swiped.
  return (
    <OverlayLayer>
      {toast && (
        <View style={[styles.screen, toast.position === 'bottom' && styles.bottom]}>
          <ToastMessage key={toast.text} {...toast} />
        </View>
      )}
    </OverlayLayer>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: AppSpaces.S32,
    pointerEvents: 'box-none',
  },
  bottom: { justifyContent: 'flex-end', paddingBottom: AppSpaces.S100 },
});
