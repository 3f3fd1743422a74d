/*
 * Stacks an optional header, a scrolling form and an optional footer inside a page that makes room
 * for the keyboard. The logo, title, description and the screen's own content scroll together,
 * while the footer lies outside the scroll view and so stays in place.
 */
import type { ReactNode, Ref } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Header, Text } from '@/components/DesignKit';
import { KeyboardPage } from '@/components/layout/KeyboardPage';
import { dismissOnDrag } from '@/hooks/timing/useScrollToEnd';
import { AppColors } from '@/theme/colors';
import { isNarrow } from '@/theme/scaling';
import { AppSpaces, FSize } from '@/theme/sizes';

interface SignInPageProps {
  /** Header buttons; the header is omitted if there are none. */
  left?: ReactNode;
  right?: ReactNode;
  hasLogo?: boolean;
  title: string;
  /**
   * Rendered inside a text element, so it should consist of text. `CodeEntryPage`, for instance,
   * passes a line break and a bold address.
   */
  description?: ReactNode;
  /** Pinned below the form. */
  footer?: ReactNode;
  /**
   * Gives the screen access to the scroll view, so that it can scroll the form when a field gets
   * the focus.
   */
  form?: Ref<ScrollView>;
  children?: ReactNode;
}

/** Layout of the sign-in screens: a centered form that avoids the keyboard. */
export function SignInPage({
  left,
  right,
  hasLogo = true,
  title,
  description,
  footer,
  form,
  children,
}: SignInPageProps) {
  // With "handled", a tap on a button in the form works while the keyboard is open, instead of
  // only closing it.
  return (
    <KeyboardPage>
      {(left || right) && <Header hideBottomSeparator leftComponent={left} rightComponent={right} />}
      <ScrollView
        ref={form}
        alwaysBounceVertical={false}
        contentContainerStyle={styles.form}
        keyboardDismissMode={dismissOnDrag}
        keyboardShouldPersistTaps="handled"
      >
        {hasLogo && (
          <Image source={ImagesPNG.logo} resizeMode="contain" style={[styles.logo, isNarrow && styles.smallLogo]} />
        )}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {!!description && <Text style={styles.description}>{description}</Text>}
        {children}
      </ScrollView>
      {!!footer && <View style={styles.footer}>{footer}</View>}
    </KeyboardPage>
  );
}

/**
 * `flexGrow` stretches a short form to the height of the scroll view, which lets it be centered,
 * and still allows a long one to grow beyond it and scroll.
 */
const styles = StyleSheet.create({
  form: { flexGrow: 1, justifyContent: 'center', padding: AppSpaces.S16 },
  logo: { alignSelf: 'center', height: AppSpaces.S100, marginBottom: AppSpaces.S16, width: AppSpaces.S100 },
  // Leaves the social buttons in sight.
  smallLogo: { height: AppSpaces.S56, marginBottom: AppSpaces.S8, width: AppSpaces.S56 },
  title: { fontSize: FSize.S20, fontWeight: '700', textAlign: 'center' },
  description: { color: AppColors.tertiary_grey, marginTop: AppSpaces.S8, textAlign: 'center' },
  footer: {
    gap: AppSpaces.S12,
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S8,
  },
});
