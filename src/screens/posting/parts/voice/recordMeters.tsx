/*
 * Draws the state of a voice recording from plain numbers: a row of level bars, a scale of second
 * marks and a thin progress line. The parts don't depend on each other, and the caller passes the
 * current second to each. Only the waveform keeps state, a list with one level per second, which
 * it brings into line with the current second during render.
 */
import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { ProgressLine } from '@/components/voice/ProgressLine';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

const MIN_BAR_PX = 8;
const MAX_BAR_PX = 72;
const QUIET_DB = 70;

const WaveformBar = memo(function WaveformBar({ isActive, metering }: { isActive: boolean; metering?: number }) {
  // Levels are in negative decibels, so -30 gives |70 - 30| = 40 and a bar of 48 px, while -150
  // gives 80 and is capped at 72. A missing or zero level leaves the bar at its minimum of 8.
  const rise = isActive && metering ? Math.abs(QUIET_DB - Math.abs(metering)) : 0;
  return <View style={[styles.bar, isActive && styles.active, { height: Math.min(MAX_BAR_PX, MIN_BAR_PX + rise) }]} />;
});

interface RecordWaveformProps {
  maxTime: number;
  /** Both in whole numbers. */
  timeCurrent: number;
  meteringCurrent: number;
}

/** One bar for each second, showing the first level seen in it. */
export function RecordWaveform({ maxTime, timeCurrent, meteringCurrent }: RecordWaveformProps) {
  const [levels, setLevels] = useState([0]);
  // Setting state while rendering makes React render again at once, and the new length ends the
  // loop. A fractional second would never match the list's length and would loop until React
  // throws. Skipped seconds take the current level: [0] at second 2 with -30 becomes [0, -30,
  // -30].
  if (levels.length !== timeCurrent + 1) {
    // Also cuts the list when the recording starts over.
    setLevels(Array.from({ length: timeCurrent + 1 }, (_, second) => levels[second] ?? meteringCurrent));
  }
  return (
    <View style={styles.waveform}>
      {Array.from({ length: maxTime }, (_, second) => (
        <WaveformBar key={second} isActive={second <= timeCurrent} metering={levels[second]} />
      ))}
    </View>
  );
}

const ALIGNMENTS = { LEFT: 'flex-start', CENTER: 'center', RIGHT: 'flex-end' } as const;

function RecordTimeMark({
  text,
  isActive,
  align,
}: {
  text: string;
  isActive: boolean;
  align: keyof typeof ALIGNMENTS;
}) {
  const color = isActive ? AppColors.primary_green : AppTheme.colors.greyWeight2;
  return (
    <View style={{ alignItems: ALIGNMENTS[align] }}>
      <Text style={{ color }}>{text}</Text>
      <View style={[styles.tick, { backgroundColor: color }]} />
    </View>
  );
}

export function RecordTimeScale({
  size,
  maxTimer,
  currentTimer,
}: Record<'size' | 'maxTimer' | 'currentTimer', number>) {
  // Needs a size of at least 2, or the division is by zero. With 60 seconds and 5 marks the step
  // is 15, giving 0s to 60s; when the division is uneven, rounding moves the last mark off the
  // maximum.
  const step = Math.round(maxTimer / (size - 1));
  return (
    <View aria-hidden style={styles.scale}>
      {Array.from({ length: size }, (_, index) => (
        <RecordTimeMark
          key={index}
          text={`${index * step}s`}
          isActive={index * step <= currentTimer}
          align={index === 0 ? 'LEFT' : index === size - 1 ? 'RIGHT' : 'CENTER'}
        />
      ))}
    </View>
  );
}

export const RecordProgressLine = ({ max, current }: { max: number; current: number }) => (
  <ProgressLine
    value={current}
    max={max}
    height={2}
    color={AppColors.primary_green}
    restColor={AppTheme.colors.tertiary_light}
    style={styles.line}
  />
);

const styles = StyleSheet.create({
  waveform: { alignItems: 'center', flexDirection: 'row', height: MAX_BAR_PX, justifyContent: 'space-between' },
  bar: { backgroundColor: AppTheme.colors.tertiary_grey2, borderRadius: 2, width: 3 },
  active: { backgroundColor: AppColors.primary_green },
  scale: { flexDirection: 'row', justifyContent: 'space-between' },
  tick: { height: AppSpaces.S8, marginTop: AppSpaces.S4, width: 1 },
  line: { marginTop: 5 },
});
