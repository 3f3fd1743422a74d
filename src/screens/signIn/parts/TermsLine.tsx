/*
 * Builds one sentence from the caller's words and a link that opens the terms.
 */
import { Keyboard, type StyleProp, StyleSheet, type TextStyle } from 'react-native';

import { Text } from '@/components/DesignKit';
import { TextLink } from '@/components/text/TextLink';
import { AppColors } from '@/theme/colors';
import { FSize } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

interface TermsLineProps {
  /**
   * The parts are joined without spaces, so this text must end with one, and `after` must begin
   * with one where the sentence needs it.
   */
  before: string;
  after: string;
  linkStyle?: StyleProp<TextStyle>;
}

// Non-breaking spaces keep the link on one line.
const LINK = 'Điều khoản & Điều kiện'.replace(/ /g, '\u00A0');

/** The consent sentence, with a link to the terms. */
export function TermsLine({ before, after, linkStyle }: TermsLineProps) {
  // The keyboard is closed first, so that it doesn't stay open over the terms.
  const openTerms = () => {
    Keyboard.dismiss();
    NavigationServices.navigate('Terms');
  };
  return (
    <Text style={styles.line}>
      {before}
      <TextLink onPress={openTerms} style={[styles.link, linkStyle]}>
        {LINK}
      </TextLink>
      {after}
    </Text>
  );
}

/**
 * `linkStyle` comes after `link` and can override its color and weight.
 */
const styles = StyleSheet.create({
  line: { color: AppColors.tertiary_grey, fontSize: FSize.S12, textAlign: 'center' },
  link: { color: AppColors.black, fontWeight: '700' },
});
