/*
 * Lays out the form in which the user enters an e-mail address to verify; the state and the
 * request stay with the caller. The mail object feeds the field through fieldProps, blocks touches
 * on the form through isSending and fills the popup through errorMessage, which hideError clears
 * again. The button comes from the caller on its own, so nothing here ties its onPress or loading
 * to mail.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Header as CommonHeader } from '@/components/CommonComponents';
import { Button, KeyboardAvoidingContent, Text } from '@/components/DesignKit';
import { ValidateTextInput } from '@/components/inputs/ValidateTextInput';
import { Page } from '@/components/layout/Page';
import { Popup } from '@/components/Popup/Popup';
import { useLeave } from '@/hooks/navigation/useLeave';
import { AppColors, AppTheme } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

import type { useVerificationMail } from './useVerificationMail';

interface EmailPageProps {
  title: string;
  text: string;
  /**
   * The type follows the hook's return value, so a change to that result is checked here as well.
   * The import is type-only and adds no dependency at run time.
   */
  mail: ReturnType<typeof useVerificationMail>;
  /**
   * Only the text field obeys this; the button and the children stay active when it is false.
   */
  isEditable: boolean;
  /** Frames the address with a dashed line. */
  isFramed?: boolean;
  /** Shown below the address. */
  children: ReactNode;
  /**
   * Spread before the colour, height and title style, so the caller can't override those three.
   */
  button: { title: string; loading?: boolean; onPress: () => void };
}

/** A form with the e-mail address to verify. It takes no touches while the request runs. */
export function EmailPage({ title, text, mail, isEditable, isFramed, children, button }: EmailPageProps) {
  const leave = useLeave();
  const backButton = {
    id: 'back',
    isIcon: true,
    nameIcon: 'keyboard_arrow_left',
    colorIcon: AppTheme.colors.secondary,
    accessibilityLabel: 'Quay lại',
    onHandle: leave,
  } as const;

  // The busy style covers the scroll content only, so the header can still be used during a
  // request. The popup stands outside that content for the same reason. The double negation turns
  // an empty message into false, because React Native rejects a bare string outside a Text.
  return (
    <Page>
      <CommonHeader left={[backButton]} />
      <KeyboardAvoidingContent>
        <ScrollView
          contentContainerStyle={[styles.content, mail.isSending && styles.busy]}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
        >
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{text}</Text>
          <ValidateTextInput
            {...mail.fieldProps}
            autoComplete="email"
            editable={isEditable}
            inputMode="email"
            placeholder="Nhập email để xác thực"
            returnKeyType="send"
            style={[styles.field, isFramed ? styles.framed : styles.filled]}
            styleInput={styles.input}
            typeValidate="email"
          />
          {children}
          <View style={styles.space} />
          <Button {...button} buttonColor={AppTheme.colors.secondary} height={40} titleStyle={styles.buttonTitle} />
        </ScrollView>
      </KeyboardAvoidingContent>
      {!!mail.errorMessage && (
        <Popup title="Đã xảy ra lỗi" messenger={mail.errorMessage} typeMessenger="ERROR" onCancel={mail.hideError} />
      )}
    </Page>
  );
}

/**
 * flexGrow on the content and flex on the space push the button to the bottom of a tall screen.
 * When the content is higher than the screen, the space shrinks to nothing and the button scrolls
 * along.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: AppSpaces.S16, paddingBottom: AppSpaces.S20, paddingHorizontal: AppSpaces.S16 },
  busy: { pointerEvents: 'none' },
  title: { fontSize: FSize.S32, fontWeight: '700', lineHeight: 42 },
  text: { color: AppColors.tertiary_grey, lineHeight: 20 },
  field: {
    borderRadius: AppSpaces.S16,
    minHeight: AppSpaces.S48,
    paddingHorizontal: AppSpaces.S16,
    paddingVertical: AppSpaces.S6,
  },
  filled: { backgroundColor: AppTheme.colors.greyBackGround },
  framed: { borderColor: AppColors.tertiary_grey_2, borderStyle: 'dashed', borderWidth: 1 },
  input: { fontSize: FSize.S14 },
  space: { flex: 1 },
  buttonTitle: { color: AppColors.white, fontSize: FSize.S16, fontWeight: '700' },
});
