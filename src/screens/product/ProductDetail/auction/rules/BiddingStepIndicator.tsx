/*
 * Draws a row of numbered circles joined by lines and colours those up to the current question.
 * `current` is a zero-based index, while the circles and the spoken label count from one: count 4
 * with current 1 is read as question 2 of 4, with circles 1 and 2 and the line between them
 * coloured.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/** The quiz's progress, laid over the middle of its title bar. */
export function BiddingStepIndicator({ count, current }: { count: number; current: number }) {
  // `accessible` makes the row a single element, so a screen reader speaks the label and not each
  // number.
  return (
    <View
      accessible
      accessibilityLabel={`Câu hỏi ${current + 1} trên ${count}`}
      role="progressbar"
      style={styles.steps}
    >
      {Array.from({ length: count }, (_, index) => (
        <Fragment key={index}>
          {index > 0 && <View style={[styles.line, index <= current && styles.reached]} />}
          <View style={[styles.step, index <= current && styles.reached]}>
            <Text style={styles.number}>{index + 1}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * The lines share the width left between the fixed-size circles, so the row fits between its side
 * margins.
 */
const styles = StyleSheet.create({
  steps: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
    marginHorizontal: AppSpaces.S48,
  },
  line: { backgroundColor: AppColors.tertiary_grey_3, flex: 1, height: 2 },
  step: {
    alignItems: 'center',
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S12,
    height: AppSpaces.S24,
    justifyContent: 'center',
    width: AppSpaces.S24,
  },
  reached: { backgroundColor: AppTheme.colors.primary },
  number: { fontSize: FSize.S12, fontWeight: '700' },
});
