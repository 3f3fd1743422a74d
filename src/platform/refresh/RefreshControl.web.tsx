import { ActivityIndicator, type RefreshControlProps, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

import { REFRESH_PULL, usePull } from './usePull.web';

const DISC = 40;
const TURNS_PER_POINT = 1 / 100;

/**
 * Browsers have no pull to refresh. A scroll view puts itself inside this, and hands its style over too: that is left
 * unused, or its paddings and margins would count twice.
 */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  colors,
  tintColor = colors?.[0] ?? AppColors.primary_yellow,
  progressViewOffset = 0,
  children,
}: RefreshControlProps) {
  const { pull, frameProps } = usePull(enabled && !refreshing, onRefresh);
  const shown = refreshing ? REFRESH_PULL : pull;
  const progress = Math.min(1, shown / REFRESH_PULL);
  const look = {
    // It takes its colour where letting go refreshes; a thin line of yellow on white would hardly be seen.
    backgroundColor: progress < 1 ? AppColors.white : tintColor,
    opacity: Math.min(1, 2 * progress),
    transform: [{ translateY: progressViewOffset + shown - DISC }],
  };

  return (
    <View {...frameProps} style={styles.frame}>
      {children}
      <View aria-hidden={!refreshing} style={[styles.disc, look, !pull && gliding]}>
        <ActivityIndicator
          accessibilityLabel="Đang làm mới"
          animating={refreshing}
          color={AppColors.black}
          hidesWhenStopped={false}
          size={22}
          style={{ transform: [{ rotate: `${shown * TURNS_PER_POINT}turn` }] }}
        />
      </View>
    </View>
  );
}

const gliding = {
  transitionDuration: '220ms',
  transitionProperty: 'background-color, opacity, transform',
} as ViewStyle;

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  disc: {
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: DISC / 2,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.22)',
    height: DISC,
    justifyContent: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    top: 0,
    width: DISC,
  },
});
