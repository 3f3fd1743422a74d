/*
 * Lays out the content that BiddingRulesSheet and BiddingQuizSheet share: a picture, a box with
 * the guarantee and two links, and the consent checkbox. It holds no state, so its parent keeps
 * `checked`, flips it in onToggle and uses the same flag to enable the button. It returns a
 * fragment, so its pieces become direct children of the RulesPage content and take that page's
 * gap.
 */
import { StyleSheet, View } from 'react-native';

import { ImagesAsset } from '@/assets/ImagesAsset';
import { TouchableDebounce } from '@/components/CommonComponents';
import { Checkbox, Icon, Row, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import { RulesPicture } from './RulesPage';

interface RulesConsentProps {
  /**
   * Passed in because the two sheets word it differently.
   */
  guarantee: string;
  checked: boolean;
  /**
   * Gets no value; the parent works out the new one from the state it holds.
   */
  onToggle: () => void;
  onRulePress: () => void;
  onSafetyPress: () => void;
}

/** The guarantee, the links to the rules, and the consent to them. */
export function RulesConsent({ guarantee, checked, onToggle, onRulePress, onSafetyPress }: RulesConsentProps) {
  return (
    <>
      <RulesPicture source={ImagesAsset.group_312} />
      <Row alignItems="flex-start" bg={AppColors.secondary_green} borderRadius="md" style={styles.box}>
        <Icon color={AppColors.primary_green} icon="shield" />
        <View style={styles.texts}>
          <Text style={styles.guarantee}>{guarantee}</Text>
          <TouchableDebounce accessibilityRole="link" onPress={onSafetyPress}>
            <Text style={styles.link}>Xem chính sách bảo vệ người dùng</Text>
          </TouchableDebounce>
          <TouchableDebounce accessibilityRole="link" onPress={onRulePress}>
            <Text style={styles.link}>Xem luật đấu giá</Text>
          </TouchableDebounce>
        </View>
      </Row>
      <Checkbox isLabelPressable checked={checked} containerStyle={styles.consent} onPress={onToggle}>
        Tôi đã đọc và đồng ý với luật đấu giá
      </Checkbox>
    </>
  );
}

/**
 * `texts` needs flex 1 so that long lines wrap beside the icon.
 */
const styles = StyleSheet.create({
  box: { gap: AppSpaces.S12, padding: AppSpaces.S16 },
  texts: { flex: 1, gap: AppSpaces.S8 },
  guarantee: { fontSize: FSize.S12 },
  link: { color: AppColors.primary_green, fontSize: FSize.S12, fontWeight: '600', textDecorationLine: 'underline' },
  consent: { minHeight: AppSpaces.S40 },
});
