import { type ReactNode, type Ref, useRef } from 'react';
import { Image, Platform, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ImagesPNG } from '@/assets/ImagesPNG';
import { Header, KeyboardAvoidingContent, Text } from '@/components/DesignKit';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface SignInPageProps {
  /** Header buttons; without any there is no header. */
  left?: ReactNode;
  right?: ReactNode;
  hasLogo?: boolean;
  title: string;
  description?: ReactNode;
  /** Stays in sight below the form. */
  footer?: ReactNode;
  form?: Ref<ScrollView>;
  children?: ReactNode;
}

// In the browser any scrolling counts, also what brings a field into sight, which would lose its focus.
const dismissMode = Platform.OS === 'web' ? 'none' : 'on-drag';

/** The frame of the sign-in screens: a form in the middle, which makes room for the keyboard. */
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
  const { top, bottom } = useSafeAreaInsets();
  return (
    <KeyboardAvoidingContent style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      {(left || right) && <Header hideBottomSeparator leftComponent={left} rightComponent={right} />}
      <ScrollView
        ref={form}
        alwaysBounceVertical={false}
        contentContainerStyle={styles.form}
        keyboardDismissMode={dismissMode}
        keyboardShouldPersistTaps="handled"
      >
        {hasLogo && <Image source={ImagesPNG.logo} resizeMode="contain" style={styles.logo} />}
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {!!description && <Text style={styles.description}>{description}</Text>}
        {children}
      </ScrollView>
      {!!footer && <View style={styles.footer}>{footer}</View>}
    </KeyboardAvoidingContent>
  );
}

/** By then the keyboard has come up, in ms. */
export const KEYBOARD_SHOWN = 350;

/** `form` for the page, and a field's `onFocus` that brings the form's end, with its buttons, above the keyboard. */
export function useFormEnd() {
  const form = useRef<ScrollView>(null);
  const showEnd = () => void setTimeout(() => form.current?.scrollToEnd({ animated: true }), KEYBOARD_SHOWN);
  return { form, showEnd };
}

const styles = StyleSheet.create({
  page: { backgroundColor: AppColors.white },
  form: { flexGrow: 1, justifyContent: 'center', padding: AppSpaces.S16 },
  logo: { alignSelf: 'center', height: AppSpaces.S100, marginBottom: AppSpaces.S16, width: AppSpaces.S100 },
  title: { fontSize: FSize.S20, fontWeight: '700', textAlign: 'center' },
  description: { color: AppColors.tertiary_grey, marginTop: AppSpaces.S8, textAlign: 'center' },
  footer: {
    gap: AppSpaces.S12,
    paddingBottom: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
    paddingTop: AppSpaces.S8,
  },
});
