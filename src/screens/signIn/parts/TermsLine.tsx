import { Keyboard, type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

interface TermsLineProps {
  before: string;
  after: string;
  linkStyle?: StyleProp<TextStyle>;
}

/** What the user agrees to; the link opens the terms. */
export function TermsLine({ before, after, linkStyle }: TermsLineProps) {
  const openTerms = () => {
    Keyboard.dismiss();
    NavigationServices.navigate('Terms');
  };
  return (
    <Text style={styles.line}>
      {before}
      <Text accessibilityRole="link" onPress={openTerms} style={[styles.line, styles.link, linkStyle]}>
        Điều khoản & Điều kiện
      </Text>
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center' },
  link: { color: AppColors.black, fontWeight: '700' },
});
