/*
 * Shows a modal card with one phone number field and hands the typed text to its owner. The outer
 * component controls the modal, and the inner card holds the text while it is being edited. The
 * card is mounted only while the dialog is visible, so each opening starts again from the given
 * value and drops text that was left behind.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextInput, TouchableDebounce } from '@/components/CommonComponents';
import { KeyboardAvoidingContent, Text } from '@/components/DesignKit';
import { ScreenModal } from '@/components/layout/ScreenModal';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';

interface PhoneNumberDialogProps {
  /**
   * The owner must set this to false after either callback, because the dialog doesn't close
   * itself.
   */
  visible: boolean;
  /** The number that the field starts with. */
  value?: string;
  /**
   * Gets the text exactly as it stands in the field, which can be empty. Both the button and the
   * keyboard's submit key call it.
   */
  onDonePress: (phoneNumber: string) => void;
  /**
   * Also serves as the modal's `onRequestClose`, which React Native calls for the Android back
   * button.
   */
  onClosePress: () => void;
}

/**
 * Used twice: as the visible heading and as the field's label for screen readers.
 */
const TITLE = 'Nhập số điện thoại của bạn';

/**
 * Kept apart from the modal so that its state can be thrown away by unmounting it.
 */
function Card({ value = '', onDonePress, onClosePress }: Omit<PhoneNumberDialogProps, 'visible'>) {
  // `value` is read at mount only. If it changes while the card is open, the typed text stays.
  const [text, setText] = useState(value);
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        {TITLE}
      </Text>
      <TextInput
        accessibilityLabel={TITLE}
        autoFocus
        keyboardType="phone-pad"
        maxLength={15}
        onChangeText={setText}
        onSubmitEditing={() => onDonePress(text)}
        style={styles.input}
        value={text}
      />
      <View style={styles.buttons}>
        <TouchableDebounce onPress={onClosePress} style={styles.button}>
          <Text style={styles.close}>Đóng</Text>
        </TouchableDebounce>
        <View style={styles.line} />
        <TouchableDebounce onPress={() => onDonePress(text)} style={styles.button}>
          <Text style={styles.done}>Xong</Text>
        </TouchableDebounce>
      </View>
    </View>
  );
}

/** Asks for a phone number. iOS has a system prompt for this. */
export const PhoneNumberDialog = ({ visible, ...card }: PhoneNumberDialogProps) => (
  <ScreenModal
    animationType="fade"
    navigationBarTranslucent
    onRequestClose={card.onClosePress}
    statusBarTranslucent
    transparent
    visible={visible}
  >
    <KeyboardAvoidingContent style={styles.backdrop}>{visible && <Card {...card} />}</KeyboardAvoidingContent>
  </ScreenModal>
);

/**
 * `overflow: 'hidden'` clips the buttons and the dividing line to the card's rounded corners.
 */
const styles = StyleSheet.create({
  backdrop: { backgroundColor: AppColors.black_04, paddingHorizontal: AppSpaces.S32, paddingTop: AppSpaces.S96 },
  card: { backgroundColor: AppColors.white, borderRadius: AppSpaces.S16, overflow: 'hidden' },
  title: { fontSize: FSize.S16, fontWeight: '700', padding: AppSpaces.S16, textAlign: 'center' },
  input: {
    backgroundColor: AppColors.tertiary_grey_3,
    borderRadius: AppSpaces.S8,
    fontSize: FSize.S16,
    height: AppSpaces.S48,
    marginHorizontal: AppSpaces.S16,
    paddingHorizontal: AppSpaces.S16,
  },
  buttons: {
    borderTopColor: AppColors.tertiary_grey_3,
    borderTopWidth: 1,
    flexDirection: 'row',
    marginTop: AppSpaces.S16,
  },
  button: { alignItems: 'center', flex: 1, height: AppSpaces.S48, justifyContent: 'center' },
  line: { backgroundColor: AppColors.tertiary_grey_3, width: 1 },
  close: { color: AppColors.tertiary_grey, fontWeight: '600' },
  done: { color: AppColors.primary_green, fontWeight: '700' },
});
