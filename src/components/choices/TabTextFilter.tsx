/*
 * Renders the given entries as chips in a row and keeps no state of its own. A tap reports the
 * chip's id through onChangeTabText, and the highlight moves only when the parent sends that id
 * back as idTabActive.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Text } from '@/components/text/Text';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export interface TabTextFilterProps<Id> {
  data: { id: Id; name: string }[];
  /**
   * Left out, it becomes the string '0': a chip with that string as its id is then active, one
   * with the number 0 is not.
   */
  idTabActive?: Id;
  /**
   * Also called for the chip that is already active, so a parent that must not repeat its work has
   * to compare the ids.
   */
  onChangeTabText: (id: Id) => void;
  styleContainer?: StyleProp<ViewStyle>;
}

/** A row of text chips of which one is active. */
export function TabTextFilter<Id extends string | number>({
  data,
  idTabActive = '0' as Id,
  onChangeTabText,
  styleContainer,
}: TabTextFilterProps<Id>) {
  return (
    <View accessibilityRole="tablist" style={[styles.row, styleContainer]}>
      {data.map(({ id, name }) => {
        const isActive = id === idTabActive;
        return (
          <TouchableDebounce
            key={id}
            noDebounce
            accessibilityRole="tab"
            aria-selected={isActive}
            style={[styles.chip, isActive && styles.activeChip]}
            onPress={() => onChangeTabText(id)}
          >
            <Text style={[styles.name, isActive && styles.activeName]}>{name}</Text>
          </TouchableDebounce>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: AppSpaces.S6 },
  chip: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S16,
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: AppSpaces.S10,
  },
  activeChip: { backgroundColor: AppTheme.colors.tertiary_light },
  name: { color: AppTheme.colors.tertiary, fontSize: FSize.S12, fontWeight: '700' },
  activeName: { color: AppTheme.colors.secondary },
});
