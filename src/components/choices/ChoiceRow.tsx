/*
 * Draws a picker option with a name, an optional description and a mark supplied by the caller.
 * The press handler decides the form: with one, the whole row is a single control with a role;
 * without one, the same texts sit in a plain view. The row keeps no state, so choosing takes
 * effect when the parent passes new props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { listRow } from '@/components/lists/listRow';
import { Text } from '@/components/text/Text';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { RowMark } from './RowMark';

interface ChoiceRowProps {
  name?: string;
  description?: string;
  /**
   * A `button` row exposes no checked state, so `isChosen` then affects just the default
   * highlight.
   */
  role: 'button' | 'checkbox' | 'radio';
  isChosen: boolean;
  /** Tints the row green. */
  isHighlighted?: boolean;
  /** Without it, the row is read-only and shows no mark. */
  onPress?: () => void;
  /**
   * Wrapped in `RowMark`, which hides it from screen readers and lets touches through to the row.
   */
  mark: ReactNode;
}

/** A row of a picker screen. */
export function ChoiceRow({
  name,
  description,
  role,
  isChosen,
  isHighlighted = isChosen,
  onPress,
  mark,
}: ChoiceRowProps) {
  // The highlight follows `isChosen` unless the caller sets it, so passing false keeps a chosen
  // row untinted.
  const rowStyle = [styles.row, isHighlighted && styles.highlighted];
  const tint = isHighlighted && styles.green;
  // The tint comes last in both arrays, so it replaces the description's grey. An empty
  // description is left out and does not make the name bolder.
  const texts = (
    <View style={styles.texts}>
      <Text style={[styles.name, !!description && styles.bold, tint]}>{name}</Text>
      {!!description && <Text style={[styles.description, tint]}>{description}</Text>}
    </View>
  );
  if (!onPress) {
    return <View style={rowStyle}>{texts}</View>;
  }
  return (
    <TouchableDebounce
      accessibilityRole={role}
      aria-checked={role === 'button' ? undefined : isChosen}
      style={rowStyle}
      onPress={onPress}
    >
      {texts}
      <RowMark>{mark}</RowMark>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  row: {
    ...listRow,
    padding: AppSpaces.S16,
  },
  highlighted: { backgroundColor: AppColors.secondary_green },
  texts: { flex: 1, gap: AppSpaces.S2 },
  name: { fontWeight: '600' },
  bold: { fontWeight: '700' },
  description: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  green: { color: AppColors.primary_green },
});
