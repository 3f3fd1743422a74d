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

// In one piece: a line that ends within a link looks torn.
const LINK = 'Điều khoản & Điều kiện'.replace(/ /g, '\u00A0');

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
        {LINK}
      </Text>
      {after}
    </Text>
  );
}

const styles = StyleSheet.create({
  line: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center' },
  link: { color: AppColors.black, fontWeight: '700' },
});
