/*
 * Draws daily counts as a smooth line over a filled area, with a grid behind and labels around it.
 * Values are first turned into numbers, then the ticks set the vertical scale, and two functions
 * map each day and value to a point. The grid and lines are SVG, while the labels are ordinary
 * texts laid over it at the same coordinates.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Line, Path } from 'react-native-svg';

import { Text } from '@/components/DesignKit';
import type { BoostStatistic } from '@/services/product/productTypes';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';

import { axisTicks, smoothPath } from './chartGeometry';

const HEIGHT_PX = 220;
const LABEL = { width: 48, height: 16 };
/** The edges of the plotted area, which leave room for the labels. */
const PLOT = { top: 12, bottom: HEIGHT_PX - 28, left: 48, rightMargin: 24 };

/** A line of impressions per day; only the grid while there are no days. */
export function ImpressionChart({ days }: { days: BoostStatistic['chart'] }) {
  const width = useWindowDimensions().width - 10;
  const right = width - PLOT.rightMargin;
  // A missing day or a count that isn't a number becomes 0 instead of being skipped, so values and
  // labels keep the same indexes.
  const values = days.map(day => Number(day?.impressions) || 0);
  const labels = days.map(day => day?.xAsix ?? '');
  const ticks = axisTicks(values);

  // With right at 336, seven days lie (336 - 48) / 6 = 48 apart, from 48 to 336. The minimum of 1
  // avoids a division by zero for a single day, which then sits at the left edge.
  const xOf = (index: number) => PLOT.left + ((right - PLOT.left) * index) / Math.max(1, days.length - 1);
  // SVG's y grows downwards, hence the subtraction. The last tick is the top of the scale and must
  // be above 0, even without days: a value equal to it lands at 12, half of it at 102 and 0 at
  // 192.
  const yOf = (value: number) => PLOT.bottom - ((PLOT.bottom - PLOT.top) * value) / ticks.at(-1)!;
  const line = smoothPath(values.map((value, index) => ({ x: xOf(index), y: yOf(value) })));
  const summary = values.map((value, index) => `${labels[index]}: ${value}`).join(', ');

  // The area reuses the line's path: from its end straight down to the bottom, back to the left
  // edge, then closed. This fits because the first day lies exactly on that edge.
  return (
    <View accessible accessibilityLabel={summary || 'Chưa có số liệu'} role="img" style={[styles.chart, { width }]}>
      <Svg width={width} height={HEIGHT_PX}>
        {ticks.map(tick => (
          <Line key={tick} x1={PLOT.left} x2={right} y1={yOf(tick)} y2={yOf(tick)} stroke={AppColors.tertiary_grey_3} />
        ))}
        {!!line && (
          <>
            <Path d={`${line}V${PLOT.bottom}H${PLOT.left}Z`} fill={AppColors.primary_green} fillOpacity={0.12} />
            <Path d={line} fill="none" stroke={AppColors.primary_green} strokeLinecap="round" strokeWidth={3} />
          </>
        )}
      </Svg>
      {!!line &&
        ticks.map(tick => (
          <Text key={tick} numberOfLines={1} style={[styles.label, styles.tick, { top: yOf(tick) - LABEL.height / 2 }]}>
            {tick}
          </Text>
        ))}
      {labels.map((label, index) => (
        <Text key={index} numberOfLines={1} style={[styles.label, styles.day, { left: xOf(index) - LABEL.width / 2 }]}>
          {label}
        </Text>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { alignSelf: 'center', height: HEIGHT_PX },
  label: { color: AppColors.tertiary_grey, fontSize: FSize.S10, position: 'absolute' },
  tick: { left: 0, textAlign: 'right', width: PLOT.left - 10 },
  day: { bottom: 2, textAlign: 'center', width: LABEL.width },
});
