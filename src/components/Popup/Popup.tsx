import { useEffect, useState } from 'react';
import { AccessibilityInfo, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Directions, Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useBackButton } from '@/hooks/navigation/useBackButton';
import { useEffectEvent } from '@/platform/react/useEffectEvent';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface PopupProps {
  title?: string;
  messenger?: string;
  typeMessenger?: keyof typeof kinds;
  /** Only a close button dismisses the card. */
  isButtonCancel?: boolean;
  /** The card has slid out: remove the popup. */
  onCancel?: () => void;
  style?: StyleProp<ViewStyle>;
}

const { primary, secondary, tertiary_light, white } = AppTheme.colors;

const kinds = {
  SUCCESS: { icon: 'heart', background: primary, color: white, titleColor: primary },
  ERROR: { icon: 'info', background: secondary, color: white, titleColor: secondary },
  WARNING: { icon: 'warning', background: tertiary_light, color: undefined, titleColor: secondary },
  INFOMATION: { icon: 'info', background: tertiary_light, color: undefined, titleColor: secondary },
} as const;

const SLIDE = 350;
const HIDDEN = -200;
const SHOWN = 80;
const CLOSE_BUTTON = 25;

/** A message card that slides down over a dimmed screen. Place it last on the screen. */
export function Popup({ title, messenger, typeMessenger, isButtonCancel = false, onCancel, style }: PopupProps) {
  const [isLeaving, setLeaving] = useState(false);
  const top = useSharedValue(HIDDEN);
  const kind = typeMessenger && kinds[typeMessenger];

  useEffect(() => {
    top.set(withTiming(isLeaving ? HIDDEN : SHOWN, { duration: SLIDE }));
  }, [isLeaving, top]);

  const tellGone = useEffectEvent(() => onCancel?.());
  useEffect(() => {
    if (isLeaving) {
      const leaving = setTimeout(() => tellGone(), SLIDE);
      return () => clearTimeout(leaving);
    }
  }, [isLeaving]);

  const dismiss = () => setLeaving(true);
  useBackButton(dismiss);

  useEffect(() => {
    AccessibilityInfo.announceForAccessibility([title, messenger].filter(Boolean).join('. '));
  }, [title, messenger]);

  const flick = Gesture.Fling()
    .enabled(!isButtonCancel)
    .direction(Directions.UP)
    .onStart(() => scheduleOnRN(dismiss));

  const place = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));

  return (
    <GestureDetector gesture={flick}>
      <View accessibilityViewIsModal style={[styles.layer, style]}>
        {!isButtonCancel && (
          <Pressable
            accessibilityLabel="Đóng"
            accessibilityRole="button"
            style={StyleSheet.absoluteFill}
            onPress={dismiss}
          />
        )}
        <Animated.View style={[styles.place, !isButtonCancel && styles.passing, place]}>
          <View accessibilityRole="alert" style={styles.card}>
            {kind && (
              <View style={[styles.block, { backgroundColor: kind.background }]}>
                <Icon icon={kind.icon} size={40} color={kind.color} />
              </View>
            )}
            <View style={styles.texts}>
              <Text style={[styles.title, { color: kind?.titleColor ?? secondary }]}>{title}</Text>
              <Text style={styles.message}>{messenger}</Text>
            </View>
          </View>
          {isButtonCancel && (
            <TouchableDebounce accessibilityLabel="Đóng" hitSlop={HitSlop} style={styles.close} onPress={dismiss}>
              <Icon icon="x" color={white} />
            </TouchableDebounce>
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(1, 1, 1, 0.3)' },
  place: {
    left: AppSpaces.S24,
    paddingTop: CLOSE_BUTTON,
    position: 'absolute',
    right: AppSpaces.S24,
    top: -CLOSE_BUTTON,
  },
  // A press on the card reaches the layer behind it.
  passing: { pointerEvents: 'none' },
  card: { backgroundColor: white, borderRadius: AppSpaces.S16, flexDirection: 'row' },
  block: {
    borderBottomLeftRadius: AppSpaces.S16,
    borderTopLeftRadius: AppSpaces.S16,
    justifyContent: 'center',
    padding: AppSpaces.S28,
  },
  texts: { flex: 1, justifyContent: 'center', padding: AppSpaces.S16 },
  title: { fontSize: FSize.S16, fontWeight: 'bold', marginBottom: AppSpaces.S8 },
  message: { color: '#575757', fontSize: FSize.S12, fontWeight: '500', lineHeight: 18 },
  close: { position: 'absolute', right: 0, top: 0 },
});
