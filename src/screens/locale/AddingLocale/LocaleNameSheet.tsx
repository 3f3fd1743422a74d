/*
 * Shows a bottom sheet with a short text field and a save button, controlled by its parent through
 * a ref. The parent presets the text and opens the sheet; the text then lives here until the
 * button hands it to `onDone`. Closing after a successful save is left to the parent.
 */
import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button, InputTitle } from '@/components/DesignKit';
import { BottomSheet, type BottomSheetRef } from '@/components/sheets/BottomSheet';
import { SheetTitleBar } from '@/components/sheets/SheetTitleBar';
import { useSheetHeight } from '@/components/sheets/useSheetHeight';
import { AppSpaces } from '@/theme/sizes';

/**
 * Extends the plain sheet handle, so a holder can open and close this sheet like any other and
 * also preset its field.
 */
export interface LocaleNameSheetRef extends BottomSheetRef {
  /** Truncates the text to the maximum name length. */
  setText: (text: string) => void;
}

interface LocaleNameSheetProps {
  ref: Ref<LocaleNameSheetRef>;
  isSaving: boolean;
  /** The sheet stays open, so that the name is kept if saving fails. */
  onDone: (text: string) => void;
}

/**
 * Shared by the field and by `setText`, so typed and preset names obey the same limit.
 */
const MAX_NAME_LENGTH = 12;

/** Asks for a custom name for a district. */
export function LocaleNameSheet({ ref, isSaving, onDone }: LocaleNameSheetProps) {
  // The inner sheet's own handle. The parent's `ref` gets a separate object that forwards to it.
  const sheet = useRef<BottomSheetRef>(null);
  const [text, setText] = useState('');

  useImperativeHandle(ref, () => ({
    open: () => sheet.current?.open(),
    close: onClosed => sheet.current?.close(onClosed),
    // A 15-character name keeps its first 12 characters; one of 10 stays whole.
    setText: name => setText(name.slice(0, MAX_NAME_LENGTH)),
  }));

  // The button is disabled while the text is empty, so `onDone` gets at least one character. The
  // title bar closes the sheet without a callback, so dismissing it saves nothing.
  return (
    <BottomSheet height={useSheetHeight(136, 0.5)} ref={sheet}>
      <SheetTitleBar onPress={() => sheet.current?.close()} title="Đặt tên cho vị trí" />
      <View style={styles.content}>
        <InputTitle
          autoCorrect={false}
          maxLength={MAX_NAME_LENGTH}
          onChangeText={setText}
          returnKeyType="done"
          title="Nhà/Cơ quan/Công ty/..."
          value={text}
        />
        <Button disabled={!text} loading={isSaving} onPress={() => onDone(text)} title="Lưu tên này" />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { gap: AppSpaces.S12, paddingHorizontal: AppSpaces.S16 } });
