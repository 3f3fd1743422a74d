/*
 * Draws a bar for the time left and a countdown below it. Each tick works out the remaining time
 * from the end again instead of subtracting a second, so ticks missed while the screen was hidden
 * cause no error. The interval stops when the screen isn't visible or the end is reached, and the
 * parent hears only of changes of state.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, Text } from '@/components/DesignKit';
import { useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import { useInterval } from '@/hooks/timing/useInterval';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { type BiddingTimeState, caculatorPercentFromTime, getBiddingTimeRemaining } from '@/utils/biddingTime';

interface AuctionTimeBarProps {
  startAt?: string;
  endAt?: string;
  /**
   * Called from a tick, never during render, so the parent may set its own state in it.
   */
  onStateChange: (state: BiddingTimeState) => void;
  /** Shown at the end of the countdown's line. */
  children?: ReactNode;
}

const TICK_MS = 1000;

/**
 * The limits belong to the lower band: 70 is already pink, 20 is already the error colour and 0 is
 * grey.
 */
function colorsOf(percentLeft: number) {
  if (percentLeft > 70) {
    return { track: AppColors.secondary_green, color: AppColors.primary_green };
  }
  if (percentLeft > 0) {
    return { track: AppColors.secondary_pink, color: percentLeft > 20 ? AppColors.primary_pink : AppColors.error };
  }
  return { track: AppColors.tertiary_grey_3, color: AppColors.tertiary_grey };
}

/** The share of an auction's time that is left, with a countdown. Ticks re-render only this component. */
export function AuctionTimeBar({ startAt, endAt, onStateChange, children }: AuctionTimeBarProps) {
  // Keeps the end it was worked out for. When endAt moves after the countdown is over, the two
  // differ, hasEnded turns false and ticking resumes. Before the first tick there is no clock, so
  // the bar is empty and grey and no time shows.
  const [clock, setClock] = useState<{ state: BiddingTimeState; result: string; percent: number; endAt?: string }>();
  // A bid in the last second may move the end after the countdown has reached it.
  const hasEnded = clock?.state === 'ENDED' && clock.endAt === endAt;
  const isVisible = useIsVisible();

  // Compares with the state of the previous tick, so a first tick always reports.
  const tick = () => {
    const remaining = getBiddingTimeRemaining(endAt);
    setClock({ ...remaining, percent: caculatorPercentFromTime(startAt, endAt), endAt });
    if (remaining.state !== clock?.state) {
      onStateChange(remaining.state);
    }
  };
  // An undefined delay is what switches the interval off.
  useInterval(tick, isVisible && !hasEnded ? TICK_MS : undefined);

  // Past the end the share may be negative, which is no valid width; -3 is drawn as 0.
  const percent = Math.max(0, clock?.percent ?? 0);
  const { track, color } = colorsOf(percent);
  return (
    <View>
      <View style={[styles.bar, { backgroundColor: track }]}>
        <View style={[styles.bar, { backgroundColor: color, width: `${percent}%` }]} />
      </View>
      <View style={styles.countdown}>
        {clock && (
          <>
            <Icon color={color} icon="remaining_time" size={13} />
            <Text accessibilityRole="timer" style={[styles.time, { color }]}>
              {clock.result}
            </Text>
          </>
        )}
        <View style={styles.fill} />
        {children}
      </View>
    </View>
  );
}

/**
 * Tabular figures have equal widths, so the countdown doesn't shift sideways as digits change.
 */
const styles = StyleSheet.create({
  bar: { borderRadius: AppSpaces.S2, height: AppSpaces.S4 },
  countdown: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: AppSpaces.S4,
    height: AppSpaces.S18,
    marginTop: AppSpaces.S8,
  },
  fill: { flex: 1 },
  time: { fontSize: FSize.S12, fontVariant: ['tabular-nums'], fontWeight: '600' },
});
