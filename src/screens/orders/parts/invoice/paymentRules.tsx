/*
 * Two notices about payment, each tied to a rule in the app configuration that the Redux store
 * holds. The banner stays without its rule and loses just the help icon, whereas the terms line
 * then disappears altogether. A press passes the configuration key of the rule, not its value, to
 * openRuleThread.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { iconsPNG } from '@/assets/iconsPNG';
import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Row, Text } from '@/components/DesignKit';
import { TextLink } from '@/components/text/TextLink';
import { openRuleThread } from '@/flows/community/openRuleThread';
import type { RootState } from '@/state/store';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

export function SafePaymentBanner() {
  // The value is turned into a boolean before it decides on the icon. A bare 0 in its place would
  // become a child of its own, and React Native accepts numbers only inside a text.
  const rule = useSelector((state: RootState) => state.AppConfigReducer.config.safetyPaymentRule);
  return (
    <View style={styles.banner}>
      <Row style={styles.bannerTitle}>
        <Text style={styles.bold}>An tâm thanh toán</Text>
        {!!rule && (
          <TouchableDebounce
            accessibilityLabel="Tìm hiểu thêm"
            hitSlop={HitSlop}
            onPress={() => openRuleThread('safetyPaymentRule')}
          >
            <Icon icon={iconsPNG.ico_24_actions_help} size={AppSpaces.S20} />
          </TouchableDebounce>
        )}
      </Row>
      <Text style={styles.small}>
        Tiền của người mua sẽ được{' '}
        <TextLink style={styles.bold} onPress={() => openRuleThread('safetyPaymentRule')}>
          hoàn trả lại sau 3 ngày
        </TextLink>{' '}
        nếu mặt hàng không đạt chất lượng như cam kết.
      </Text>
    </View>
  );
}

export function PaymentTermsLine() {
  // The sentence asks the user to agree to terms, so it is left out when no rule is configured to
  // show them.
  const rule = useSelector((state: RootState) => state.AppConfigReducer.config.paymentProcessRule);
  // The line break sits in a string expression because JSX folds the breaks of plain text into
  // spaces.
  return rule ? (
    <Text style={[styles.small, styles.terms]}>
      {'Khi bấm thanh toán, bạn đã đồng ý với\n'}
      <TextLink style={[styles.bold, styles.underlined]} onPress={() => openRuleThread('paymentProcessRule')}>
        Điều khoản và điều kiện
      </TextLink>{' '}
      của Morvani.
    </Text>
  ) : null;
}

/**
 * Both notices use `bold` and `small`, so a change to either shows in both.
 */
const styles = StyleSheet.create({
  banner: {
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S12,
    gap: AppSpaces.S4,
    padding: AppSpaces.S16,
  },
  bannerTitle: { gap: AppSpaces.S8 },
  bold: { fontWeight: '700' },
  small: { fontSize: FSize.S12 },
  terms: { color: AppColors.tertiary_grey, textAlign: 'center' },
  underlined: { textDecorationLine: 'underline' },
});
