/*
 * Renders any list of options as a horizontally scrolling row of buttons, either as plain actions
 * or as a radio group. The caller owns the choice: it supplies the label, the test for being
 * chosen and the press handler, and gets the pressed option itself back.
 */
import { StyleSheet } from 'react-native';

import { Button } from '@/components/DesignKit';
import { ScrollRow } from '@/components/layout/ScrollRow';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface OptionRowProps<Option> {
  options: Option[];
  /**
   * The label is also the React key, so two options in a row must not share one.
   */
  labelOf: (option: Option) => string;
  /** Makes the options radio buttons. */
  isChosen?: (option: Option) => boolean;
  height?: '32' | '48';
  onPress: (option: Option) => void;
}

/** A row of pills that scrolls to the screen's edges, through its parent's padding of 16. */
export function OptionRow<Option>({ options, labelOf, isChosen, height = '32', onPress }: OptionRowProps<Option>) {
  return (
    <ScrollRow keyboardShouldPersistTaps="handled" style={styles.scroller} contentContainerStyle={styles.row}>
      {options.map(option => {
        // Undefined without `isChosen`, so plain buttons carry no checked state at all.
        const checked = isChosen?.(option);
        return (
          <Button
            key={labelOf(option)}
            title={labelOf(option)}
            accessibilityRole={isChosen ? 'radio' : 'button'}
            aria-checked={checked}
            height={height}
            buttonColor={checked ? AppColors.secondary_green : AppColors.tertiary_grey_3}
            titleStyle={checked ? styles.chosen : styles.title}
            onPress={() => onPress(option)}
          />
        );
      })}
    </ScrollRow>
  );
}

/**
 * The negative margin cancels the parent's padding, and the row's own padding puts the first pill
 * back in line with the fields.
 */
const styles = StyleSheet.create({
  scroller: { flexGrow: 0, marginHorizontal: -AppSpaces.S16 },
  row: { gap: AppSpaces.S6, paddingHorizontal: AppSpaces.S16 },
  title: { color: AppTheme.colors.secondary },
  chosen: { color: AppColors.primary_green },
});
