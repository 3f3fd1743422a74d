/*
 * Builds a white, full-height page with a back button and title in its header and the children
 * below, inside a container that avoids the keyboard. The safe-area insets are applied by hand:
 * the bottom one pads the whole page, the top one only the header. A dotted separator and a
 * receipt title are exported beside it.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { iconsPNG } from '@/assets/iconsPNG';
import { Back, Header, KeyboardAvoidingContent, Title } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';

export const RECEIPT_TITLE = 'Thông tin biên nhận';

export function InvoicePage({ title, onBack, children }: { title: string; onBack: () => void; children: ReactNode }) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <KeyboardAvoidingContent>
        <View style={{ paddingTop: top }}>
          <Header leftComponent={<Back onPress={onBack} />} centerComponent={<Title>{title}</Title>} />
        </View>
        {children}
      </KeyboardAvoidingContent>
    </View>
  );
}

export const DottedLine = ({ color = AppColors.tertiary_grey_2 }: { color?: string }) => (
  <Image source={iconsPNG.dotted_line} resizeMode="stretch" tintColor={color} style={styles.dots} />
);

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white, flex: 1 },
  dots: { height: 2, width: '100%' },
});
