/*
 * Provides the frame for the explaining steps: a header, a scrolling middle part and a footer that
 * stays in view below it. PagePicture is meant to be placed among the children and takes its
 * height from the window width.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Header as CommonHeader } from '@/components/CommonComponents';
import { Text } from '@/components/DesignKit';
import { closeHeaderButton } from '@/components/headers/closeHeaderButton';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

// On a narrow screen the footer would cover a higher picture.
const PICTURE_RATIO = isNarrow ? 0.55 : 0.8;

interface VerificationPageProps {
  title: string;
  /** Shows a close button in place of the back button. */
  onClose?: () => void;
  children: ReactNode;
  /**
   * Stands outside the scroll view, so long children scroll above it and never move it.
   */
  footer: ReactNode;
}

/** The page of each step that explains something: a title, a text, a picture and a button. */
export function VerificationPage({ title, onClose, children, footer }: VerificationPageProps) {
  // The root is a plain View, so the page keeps clear of the notch and the home indicator by
  // itself.
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom + AppSpaces.S16 }]}>
      {onClose ? <CommonHeader isNoLeft right={[closeHeaderButton(onClose)]} /> : <CommonHeader />}
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {children}
      </ScrollView>
      <View style={styles.footer}>{footer}</View>
    </View>
  );
}

export function PagePicture({ source }: { source: ImageSourcePropType }) {
  // The width follows the window, while the ratio is fixed when the module loads. A window 400
  // wide gives a height of 320 at 0.8 and of 220 at 0.55.
  const { width } = useWindowDimensions();
  return <Image resizeMode="contain" source={source} style={[styles.picture, { height: width * PICTURE_RATIO }]} />;
}

const styles = StyleSheet.create({
  screen: { backgroundColor: AppColors.white, flex: 1 },
  content: { flexGrow: 1, gap: AppSpaces.S12, paddingBottom: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
  title: { fontSize: FSize.S24, fontWeight: '700', lineHeight: 32 },
  picture: { width: '100%' },
  footer: { gap: AppSpaces.S16, paddingHorizontal: AppSpaces.S16, paddingTop: AppSpaces.S8 },
});
