/*
 * Draws a location as an outlined checkbox button whose checked state belongs to the parent.
 */
import { StyleSheet, useWindowDimensions } from 'react-native';

import { CheckCircle } from '@/components/choices/CheckCircle';
import { Button } from '@/components/DesignKit';
import { AppSpaces } from '@/theme/sizes';

interface LocaleAlertToggleProps {
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

export function LocaleAlertToggle({ name, isChosen, onPress }: LocaleAlertToggleProps) {
  // Half of the window width left after S48, so two toggles fit side by side. The hook renders
  // again when the window size changes, such as on rotation.
  const width = (useWindowDimensions().width - AppSpaces.S48) / 2;
  return (
    <Button
      type="outline"
      title={name}
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      numberOfLines={1}
      iconIsRight
      iconName={<CheckCircle isChecked={isChosen} />}
      buttonStyle={[styles.toggle, { width }]}
      titleStyle={styles.name}
      onPress={onPress}
    />
  );
}

/**
 * Pushes the name and the check mark to opposite edges.
 */
const styles = StyleSheet.create({
  toggle: { gap: AppSpaces.S4, justifyContent: 'space-between', paddingHorizontal: AppSpaces.S12 },
  name: { marginLeft: 0 },
});
