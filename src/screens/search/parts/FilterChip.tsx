/*
 * Draws one filter value as a pill that opens a picker when pressed and, once it has a value,
 * carries a separate clear button on its right edge. The chip keeps no state: the parent passes
 * the value in and receives both presses. Parents wrap their change handlers in `animated`, so
 * that chips which grow, shrink or appear slide into place.
 */
import { LayoutAnimation, StyleSheet, View } from 'react-native';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Button, Icon } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

interface FilterChipProps {
  /** The title while the chip has no value. */
  name: string;
  /**
   * An empty string still counts as a value: the chip then shows `name`, but is coloured as active
   * and can be cleared.
   */
  value?: string;
  onPress: () => void;
  onClear: () => void;
}

/** Wraps a chip's change handler, so that the row re-flows smoothly. */
export const animated =
  <Args extends unknown[]>(onChange: (...args: Args) => void) =>
  (...args: Args) => {
    // This applies to the next layout only, so it has to run before the handler changes any state.
    LayoutAnimation.configureNext(LayoutAnimation.Presets.linear);
    onChange(...args);
  };

/** One value of the search's filter. */
export function FilterChip({ name, value, onPress, onClear }: FilterChipProps) {
  const isActive = value !== undefined;
  return (
    <View>
      <Button
        title={value || name}
        height="32"
        numberOfLines={1}
        iconIsRight
        iconName={isActive ? undefined : 'chevron_down'}
        iconStyle={styles.icon}
        buttonColor={isActive ? AppColors.primary_yellow : AppColors.tertiary_grey_3}
        buttonStyle={[styles.chip, isActive && styles.active]}
        titleStyle={styles.title}
        onPress={onPress}
      />
      {/* Screen readers can't reach a button inside a button. */}
      {isActive && (
        <TouchableDebounce accessibilityLabel={`Bỏ lọc ${name}`} style={styles.clear} onPress={onClear}>
          <Icon icon="x_circle" style={styles.icon} />
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * The wider right padding of an active chip keeps its title out from under the clear button, which
 * is laid over that edge.
 */
const styles = StyleSheet.create({
  chip: { gap: AppSpaces.S4, paddingLeft: AppSpaces.S12, paddingRight: AppSpaces.S8 },
  active: { paddingRight: AppSpaces.S32 },
  title: { marginLeft: 0 },
  icon: { height: AppSpaces.S16, width: AppSpaces.S16 },
  clear: { bottom: 0, justifyContent: 'center', padding: AppSpaces.S8, position: 'absolute', right: 0, top: 0 },
});
