/*
 * Lays out one step as a scrolling body with a footer beneath it, both inside a container that
 * makes room for the keyboard. The footer is a sibling of the scroll view, so it stays in place
 * while the children scroll.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { type useScrollToEnd } from '@/hooks/timing/useScrollToEnd';
import { AppSpaces } from '@/theme/sizes';

/**
 * `form` takes its type from what useScrollToEnd returns, so the ref here can't drift from the one
 * the hook scrolls.
 */
interface DeletionStepProps extends Pick<ReturnType<typeof useScrollToEnd>, 'form'> {
  /** Stays above the keyboard. */
  footer: ReactNode;
  children: ReactNode;
}

export const DeletionStep = ({ form, footer, children }: DeletionStepProps) => (
  <KeyboardAvoidingContent>
    <ScrollView
      ref={form}
      contentContainerStyle={styles.content}
      keyboardDismissMode="interactive"
      keyboardShouldPersistTaps="always"
      showsVerticalScrollIndicator={false}
    >
      {children}
    </ScrollView>
    <View style={styles.footer}>{footer}</View>
  </KeyboardAvoidingContent>
);

/**
 * `flexGrow` lets short content fill the height and so be centred, while longer content still
 * scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center', padding: AppSpaces.S16, paddingBottom: AppSpaces.S64 },
  footer: { gap: AppSpaces.S16, paddingBottom: AppSpaces.S16, paddingHorizontal: AppSpaces.S16 },
});
