/*
 * Computes the remaining time from the clock on every render, and uses a timer only to cause those
 * renders. Because no remaining seconds are stored, time spent hidden needs no correction: the
 * next render shows the right value.
 */
import { memo, useReducer } from 'react';
import { StyleSheet } from 'react-native';

import { Text } from '@/components/text/Text';
import { useIsVisible } from '@/hooks/lifecycle/useIsVisible';
import { useInterval } from '@/hooks/timing/useInterval';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { isSoonBidding } from '@/utils/biddingTime';
import { getDurationTime } from '@/utils/functional/texts';

export interface BiddingRemainingTimeProps {
  expiredAt?: string;
  startAt?: string;
}

const ENDED = 'Kết thúc';

function timeLeft(expiredAt?: string): string {
  if (!expiredAt) {
    return '0';
  }
  // The exact end still counts as running and shows zeros; one moment later the text becomes
  // `ENDED`.
  return new Date(expiredAt).getTime() >= Date.now() ? getDurationTime(expiredAt, { haveSeconds: true }) : ENDED;
}

/** An auction countdown. Ticks re-render only this component. */
export const BiddingRemainingTime = memo(function BiddingRemainingTime({
  expiredAt,
  startAt,
}: BiddingRemainingTimeProps) {
  const [, tick] = useReducer((ticks: number) => ticks + 1, 0);
  const isVisible = useIsVisible();
  const text = timeLeft(expiredAt);
  // An undefined delay stops the interval. Comparing with `ENDED` makes the last tick, which
  // produces that text, also the one that ends the ticking.
  useInterval(tick, isVisible && text !== ENDED ? 1000 : undefined);

  return (
    <Text accessibilityRole="timer" style={[styles.time, isSoonBidding(startAt, expiredAt) && styles.soon]}>
      {text}
    </Text>
  );
});

const styles = StyleSheet.create({
  time: { color: AppColors.primary_green, fontSize: FSize.S12, fontVariant: ['tabular-nums'], fontWeight: '700' },
  soon: { color: AppColors.error },
});
