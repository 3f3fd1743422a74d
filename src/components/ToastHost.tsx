import { useEffect, useState } from 'react';
import { AccessibilityInfo, Animated, Platform, StyleSheet, Text, View } from 'react-native';

import { AppColors } from '@/theme/colors';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';
import { emitter } from '@/utils/emitter';
import { SHOW_TOAST, type Toast } from '@/utils/showToastEx';

const DURATIONS = { short: 2000, long: 3500 };
const FADE = 200;

/** Shows the messages of `showToastEx` over every screen, one at a time: a new one takes the place of the last. */
export function ToastHost() {
  const [toast, setToast] = useState<Toast>();
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    emitter.on(SHOW_TOAST, setToast);
    return () => emitter.off(SHOW_TOAST, setToast);
  }, []);

  useEffect(() => {
    if (!toast) {
      return;
    }
    if (Platform.OS === 'ios') {
      AccessibilityInfo.announceForAccessibility(toast.text);
    }
    const fade = (toValue: number) =>
      Animated.timing(opacity, {
        toValue,
        duration: toast.animation ? FADE : 0,
        useNativeDriver: Platform.OS !== 'web',
      });
    const showing = Animated.sequence([fade(1), Animated.delay(DURATIONS[toast.duration]), fade(0)]);
    showing.start(({ finished }) => finished && setToast(undefined));
    return () => showing.stop();
  }, [toast, opacity]);

  return (
    <View aria-live="polite" style={[styles.screen, toast?.position === 'bottom' && styles.bottom]}>
      {toast && (
        <Animated.View style={[styles.toast, toast.shadow && styles.shadow, { opacity }]}>
          <Text style={styles.text}>{toast.text}</Text>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    padding: AppSpaces.S32,
    pointerEvents: 'none',
    zIndex: 1,
  },
  bottom: { justifyContent: 'flex-end', paddingBottom: AppSpaces.S100 },
  toast: {
    backgroundColor: AppColors.black,
    borderRadius: AppSpaces.S12,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S12,
  },
  shadow: { boxShadow: '0 4px 16px rgba(0, 0, 0, 0.3)' },
  text: { color: AppColors.white, fontFamily, fontSize: FSize.S14, textAlign: 'center' },
});
