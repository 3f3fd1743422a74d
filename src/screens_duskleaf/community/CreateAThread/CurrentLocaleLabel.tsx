/*
 * Shows a pin and the name of the current locale on one line, which is cut off when room is short.
 * An alias wins over the short name, but it's trimmed first, so one made of blanks falls through
 * to the short name. Without a locale just the pin is left.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Text } from '@/components/DesignKit';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';

/** The active district. */
export function CurrentLocaleLabel() {
  const locale = useCurrentLocale();
  return (
    <View style={styles.row}>
      <Icon color={AppColors.primary_green} icon="place" />
      <Text numberOfLines={1} style={styles.name}>
        {locale?.aliasName?.trim() || locale?.shortName}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', flexShrink: 1, gap: AppSpaces.S4 },
  name: { color: AppColors.primary_green, flexShrink: 1, fontWeight: '700' },
});
