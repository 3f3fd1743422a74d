/*
 * Draws a row of numbered circles joined by lines, coloured up to the current step. It keeps no
 * state: the caller passes the current step and decides what a press does.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export const ORANGE = '#fe7013';

interface StepIndicatorProps {
  count: number;
  /**
   * Zero-based, like the index given to onPress, while the labels and the numbers shown start at
   * 1.
   */
  current: number;
  /**
   * Called for a press on any step, including the current one and those ahead, so a limit belongs
   * in the caller.
   */
  onPress: (step: number) => void;
}

export const StepIndicator = ({ count, current, onPress }: StepIndicatorProps) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, step) => {
      // With current = 1 of 4, circles 0 and 1 are orange and 2 and 3 grey, circle 1 is the larger
      // one, and only the line before it has the passed colour.
      const color = step <= current ? ORANGE : AppColors.tertiary_grey;
      const size = step === current ? 30 : 25;
      return (
        <Fragment key={step}>
          {step > 0 && <View style={[styles.line, step <= current && styles.passedLine]} />}
          <TouchableDebounce
            accessibilityLabel={`Bước ${step + 1}`}
            accessibilityRole="tab"
            aria-selected={step === current}
            hitSlop={HitSlop}
            style={[styles.step, { borderColor: color, height: size, width: size }]}
            onPress={() => onPress(step)}
          >
            <Text style={[styles.number, { color }]}>{step + 1}</Text>
          </TouchableDebounce>
        </Fragment>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', height: AppSpaces.S30, marginHorizontal: AppSpaces.S48 },
  line: { backgroundColor: AppTheme.colors.tertiary_light, flex: 1, height: 2 },
  passedLine: { backgroundColor: '#ffd898' },
  step: { alignItems: 'center', borderRadius: AppSpaces.S15, borderWidth: 2, justifyContent: 'center' },
  number: { fontSize: FSize.S12, fontWeight: '700' },
});
