import { useEffect, useState } from 'react';
import { AccessibilityInfo, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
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
  /** Called after the card has slid out; unmount the popup here. */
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

const SLIDE_MS = 350;
const HIDDEN_TOP_PX = -200;
const SHOWN_TOP_PX = 80;
const CLOSE_BUTTON_PX = 25;

/** A message card that slides down over a dimmed screen. Place it last on the screen. */
export function Popup({ title, messenger, typeMessenger, isButtonCancel = false, onCancel, style }: PopupProps) {
  const [isClosing, setClosing] = useState(false);
  const top = useSharedValue(HIDDEN_TOP_PX);
  const kind = typeMessenger && kinds[typeMessenger];

  useEffect(() => {
    top.set(withTiming(isClosing ? HIDDEN_TOP_PX : SHOWN_TOP_PX, { duration: SLIDE_MS }));
  }, [isClosing, top]);

  const notifyClosed = useEffectEvent(() => onCancel?.());
  useEffect(() => {
    if (isClosing) {
      const timer = setTimeout(() => notifyClosed(), SLIDE_MS);
      return () => clearTimeout(timer);
    }
  }, [isClosing]);

  const dismiss = () => setClosing(true);
  useBackButton(dismiss);

  useEffect(() => {
    AccessibilityInfo.announceForAccessibility([title, messenger].filter(Boolean).join('. '));
  }, [title, messenger]);

  const fling = Gesture.Fling()
    .enabled(!isButtonCancel)
    .direction(Directions.UP)
    .onStart(() => scheduleOnRN(dismiss));

  const slideStyle = useAnimatedStyle(() => ({ transform: [{ translateY: top.get() }] }));

  return (
    <GestureDetector gesture={fling}>
      <View accessibilityViewIsModal style={[styles.layer, style]}>
        {!isButtonCancel && (
          <TouchableDebounce
            noDebounce
            accessibilityLabel="Đóng"
            activeOpacity={1}
            style={StyleSheet.absoluteFill}
            onPress={dismiss}
          />
        )}
        <Animated.View style={[styles.wrapper, !isButtonCancel && styles.passThrough, slideStyle]}>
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
  wrapper: {
    left: AppSpaces.S24,
    paddingTop: CLOSE_BUTTON_PX,
    position: 'absolute',
    right: AppSpaces.S24,
    top: -CLOSE_BUTTON_PX,
  },
  // A press on the card reaches the layer behind it.
  passThrough: { pointerEvents: 'none' },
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
