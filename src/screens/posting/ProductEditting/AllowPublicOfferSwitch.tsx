/*
 * Renders a card that explains the automatic buyer search and lets the seller turn it on or off.
 * It holds no state: the parent passes the current value in and receives each toggle through the
 * callback. The link under the hint opens the screen that tells more about the feature.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, Switch, Text } from '@/components/DesignKit';
import { TextLink } from '@/components/text/TextLink';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * Shown as the card's heading and reused as the switch's accessibility label, since the switch
 * sits apart from the text and would otherwise have no name for a screen reader.
 */
const TITLE = 'Tìm người mua tự động';

interface AllowPublicOfferSwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
}

/**
 * A controlled component: the parent must store what `onValueChange` reports and pass it back as
 * `value`.
 */
export function AllowPublicOfferSwitch({ value, onValueChange }: AllowPublicOfferSwitchProps) {
  return (
    <View style={styles.card}>
      <Icon icon="person_search" />
      <View style={styles.texts}>
        <Text style={styles.title}>{TITLE}</Text>
        <Text style={styles.hint}>Người mua tự do đặt giá mua mặt hàng của bạn.</Text>
        <Text style={styles.link}>
          <TextLink onPress={() => NavigationServices.navigate('DropPriceMoreInfo')}>
            Tìm hiểu thêm về tính năng
          </TextLink>
        </Text>
      </View>
      <Switch accessibilityLabel={TITLE} value={value} onValueChange={onValueChange} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    backgroundColor: AppColors.white,
    borderRadius: AppSpaces.S12,
    boxShadow: '0 2px 10px rgba(0, 0, 0, 0.1)',
    flexDirection: 'row',
    gap: AppSpaces.S12,
    padding: AppSpaces.S16,
  },
  texts: { flex: 1, gap: AppSpaces.S4 },
  title: { fontWeight: '700' },
  hint: { color: AppColors.tertiary_grey, fontSize: FSize.S12 },
  link: { color: AppColors.primary_green, fontSize: FSize.S12, textDecorationLine: 'underline' },
});
