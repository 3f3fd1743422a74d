import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppColors } from '@/theme/colors';

import { KeyboardAvoidingContent } from './KeyboardAvoidingContent';
import { Page, type PageProps } from './Page';

/** A page that ends above the keyboard. */
export function KeyboardPage(props: PageProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    // The offset lets the keyboard cover the bottom inset, instead of leaving it blank above itself.
    <KeyboardAvoidingContent keyboardVerticalOffset={-bottom} style={styles.background}>
      <Page {...props} />
    </KeyboardAvoidingContent>
  );
}

const styles = StyleSheet.create({ background: { backgroundColor: AppColors.white } });
