/*
 * Shows the promises that come with a guaranteed auction: a bordered box with three columns, a
 * note on payment and a link to the rules, and a badge that sits across the box's top border. Its
 * content is fixed, and the one action is to open the rule thread.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { openRuleThread } from '@/flows/community/openRuleThread';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

/**
 * The icon names also serve as React keys, so each may occur only once. With as const they keep
 * their literal types instead of widening to string. The line breaks give every text two lines,
 * which keeps the columns even.
 */
const GUARANTEES = [
  { icon: 'ic_shield', text: 'Cam kết\nchất lượng' },
  { icon: 'ic_free_ship', text: 'Miễn phí\ngiao hàng' },
  { icon: 'ic_return', text: 'Đổi trả\ntrong 48H' },
] as const;

/**
 * Takes no props, so memo skips it on each re-render of the auction section, such as after a bid.
 */
export const GuaranteeStrip = memo(function GuaranteeStrip() {
  // The badge comes after the box so that it is painted over it.
  return (
    <View>
      <View style={styles.box}>
        <View style={styles.columns}>
          {GUARANTEES.map(({ icon, text }, index) => (
            <View key={icon} style={[styles.column, index > 0 && styles.separated]}>
              <Icon color={null} icon={icon} size={AppSpaces.S56} />
              <Text style={styles.guarantee}>{text}</Text>
            </View>
          ))}
        </View>
        <Text style={styles.note}>* chỉ áp dụng khi thanh toán qua Morvani</Text>
        <TouchableDebounce
          accessibilityRole="link"
          hitSlop={HitSlop}
          onPress={() => openRuleThread('safetyPaymentRule')}
        >
          <Text style={styles.link}>Xem chính sách bảo vệ người dùng</Text>
        </TouchableDebounce>
      </View>
      <View style={styles.badge}>
        <Icon color={AppColors.primary_green} icon="shield_verified" />
        <Text style={styles.badgeText}>Được đảm bảo bởi Morvani</Text>
      </View>
    </View>
  );
});

/**
 * Half the badge lies above the box's border and half inside. With a height of 40 the box starts
 * 20 lower, the badge reaches 20 into it, and the top padding of 20 + 12 leaves a gap of 12 below
 * the badge. Change the height only here, or these stop fitting together.
 */
const BADGE_HEIGHT_PX = AppSpaces.S40;
/**
 * Spread into both the box and the badge, so their outlines match; the column separators take just
 * the colour.
 */
const border = { borderColor: AppTheme.colors.greyWeight1, borderWidth: 1 };

/**
 * The badge's white background hides the piece of the box's border that runs behind it.
 */
const styles = StyleSheet.create({
  box: {
    ...border,
    alignItems: 'center',
    borderRadius: AppSpaces.S16,
    marginTop: BADGE_HEIGHT_PX / 2,
    paddingBottom: AppSpaces.S16,
    paddingTop: BADGE_HEIGHT_PX / 2 + AppSpaces.S12,
  },
  columns: { alignSelf: 'stretch', flexDirection: 'row' },
  column: { alignItems: 'center', flex: 1, gap: AppSpaces.S4 },
  separated: { borderLeftColor: border.borderColor, borderLeftWidth: 1 },
  guarantee: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600', textAlign: 'center' },
  note: { color: AppColors.tertiary_grey, fontSize: FSize.S12, marginBottom: AppSpaces.S4, marginTop: AppSpaces.S12 },
  link: { color: AppColors.primary_green, fontSize: FSize.S12, textDecorationLine: 'underline' },
  badge: {
    ...border,
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: AppColors.white,
    borderRadius: BADGE_HEIGHT_PX / 2,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    height: BADGE_HEIGHT_PX,
    paddingHorizontal: AppSpaces.S16,
    position: 'absolute',
    top: 0,
  },
  badgeText: { fontSize: FSize.S12, fontWeight: '600' },
});
