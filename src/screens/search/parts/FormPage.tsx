/*
 * Lays out a picker page whose fields scroll while an optional footer stays in view. The footer is
 * a sibling of the scroll view, inside the content that avoids the keyboard.
 */
import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { PickerPage } from '@/components/choices/PickerPage';
import { KeyboardAvoidingContent } from '@/components/DesignKit';
import { AppSpaces } from '@/theme/sizes';

interface FormPageProps extends ComponentProps<typeof PickerPage> {
  /** Stays under the scrolling fields, above the keyboard. */
  footer?: ReactNode;
}

/**
 * Props other than `children` and `footer` go to `PickerPage` unchanged.
 */
export function FormPage({ children, footer, ...page }: FormPageProps) {
  return (
    <PickerPage {...page}>
      <KeyboardAvoidingContent>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.fields}
        >
          {children}
        </ScrollView>
        {footer}
      </KeyboardAvoidingContent>
    </PickerPage>
  );
}

/**
 * `flexGrow` lets a few short fields still fill the height of the page.
 */
const styles = StyleSheet.create({ fields: { flexGrow: 1, gap: AppSpaces.S12, padding: AppSpaces.S16 } });
