import { ActivityIndicator, type RefreshControlProps, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppColors } from '@/theme/colors';

import { REFRESH_THRESHOLD_PX, usePull } from './usePull.web';

const INDICATOR_SIZE_PX = 40;
const TURNS_PER_PX = 1 / 100;

/**
 * Pull to refresh for the web. ScrollView renders itself as this component's child and also passes its `style`, which
 * is ignored so that padding and margins don't apply twice.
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
  const shown = refreshing ? REFRESH_THRESHOLD_PX : pull;
  const progress = Math.min(1, shown / REFRESH_THRESHOLD_PX);
  const indicatorStyle = {
    // The background is tinted once releasing would refresh; a thin yellow spinner on white is hard to see.
    backgroundColor: progress < 1 ? AppColors.white : tintColor,
    opacity: Math.min(1, 2 * progress),
    transform: [{ translateY: progressViewOffset + shown - INDICATOR_SIZE_PX }],
  };

  return (
    <View {...frameProps} style={styles.frame}>
      {children}
      <View aria-hidden={!refreshing} style={[styles.disc, indicatorStyle, !pull && settleTransition]}>
        <ActivityIndicator
          accessibilityLabel="Đang làm mới"
          animating={refreshing}
          color={AppColors.black}
          hidesWhenStopped={false}
          size={22}
          style={{ transform: [{ rotate: `${shown * TURNS_PER_PX}turn` }] }}
        />
      </View>
    </View>
  );
}

const settleTransition = {
  transitionDuration: '220ms',
  transitionProperty: 'background-color, opacity, transform',
} as ViewStyle;

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  disc: {
    alignItems: 'center',
    alignSelf: 'center',
    borderRadius: INDICATOR_SIZE_PX / 2,
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.22)',
    height: INDICATOR_SIZE_PX,
    justifyContent: 'center',
    pointerEvents: 'none',
    position: 'absolute',
    top: 0,
    width: INDICATOR_SIZE_PX,
  },
});
