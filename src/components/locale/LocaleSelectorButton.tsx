import { StyleSheet } from 'react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { Text } from '@/components/text/Text';
import { useCurrentLocale } from '@/hooks/locale/useCurrentLocale';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { logEvent } from '@/utils/analytics';
import { NavigationServices } from '@/utils/NavigationServices';

function openLocaleManagement() {
  logEvent({ name: 'locale_management_click' });
  NavigationServices.navigate('LocaleManagement');
}

/** Shows the current district and opens the screen for changing it. */
export function LocaleSelectorButton() {
  const locale = useCurrentLocale();
  const name = locale?.aliasName?.trim() || locale?.shortName;
  return (
    <TouchableDebounce
      accessibilityLabel={name ? `Khu vực: ${name}` : 'Khu vực'}
      hitSlop={AppSpaces.S6}
      style={styles.pill}
      onPress={openLocaleManagement}
    >
      <Icon icon="place" color={AppColors.primary_green} size={ICON_SIZE_PX} />
      {!!name && (
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      )}
      <Icon icon="chevron_down" color={AppColors.primary_green} size={ICON_SIZE_PX} />
    </TouchableDebounce>
  );
}

const ICON_SIZE_PX = 20;

const styles = StyleSheet.create({
  pill: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_green,
    borderRadius: AppSpaces.S18,
    flexDirection: 'row',
    gap: AppSpaces.S2,
    height: AppSpaces.S36,
    paddingHorizontal: AppSpaces.S8,
  },
  name: { color: AppColors.primary_green, flexShrink: 1, fontWeight: 'bold' },
});
