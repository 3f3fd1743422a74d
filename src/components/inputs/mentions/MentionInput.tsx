import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { Platform, StyleSheet, type TextInput, View } from 'react-native';

import { useLater } from '@/hooks/timing/useLater';
import { useLatestCallback } from '@/platform/react/useLatestCallback';
import { AppColors } from '@/theme/colors';
import { AppSpaces, FSize } from '@/theme/sizes';
import { showToastEx } from '@/utils/showToastEx';

import { MentionField, type MentionFieldProps } from './MentionField';
import { editText, findMentionWord, type Mention, replaceWord, showMarkup, toMarkup } from './mentionText';

export interface MentionInputRef {
  focus: () => void;
  blur: () => void;
}

interface MentionInputProps extends Omit<
  MentionFieldProps,
  'ref' | 'shown' | 'style' | 'maxLength' | 'onSelectionChange'
> {
  ref?: Ref<MentionInputRef>;
  /** The text, with its mentions in the form in which they are stored. */
  value: string;
  onChangeText: (value: string) => void;
  /** Counts the stored form. */
  maxLength: number;
  /** Shows more than one line. */
  isExpanded: boolean;
  /** Drawn above the field. `keyword` is what follows an "@" at the caret; it is missing when there is none. */
  renderSuggestions: (keyword: string | undefined, choose: (mention: Mention) => void) => ReactNode;
}

const IOS_CARET_DELAY_MS = 500;

/** A multiline field in which people can be mentioned. */
export function MentionInput({
  ref,
  value,
  onChangeText,
  maxLength,
  renderSuggestions,
  isExpanded,
  onFocus,
  ...others
}: MentionInputProps) {
  const field = useRef<TextInput>(null);
  const shown = useMemo(() => showMarkup(value), [value]);
  const latestValue = useRef(value);
  const [caret, setCaret] = useState(0);
  /** Set only until the field has moved its caret there. */
  const [selection, setSelection] = useState<{ start: number; end: number }>();
  const hasTyped = useRef(false);
  const later = useLater();

  useImperativeHandle(ref, () => ({ focus: () => field.current?.focus(), blur: () => field.current?.blur() }), []);
  useLayoutEffect(() => {
    latestValue.current = value;
  }, [value]);

  const word = findMentionWord(shown, Math.min(caret, shown.text.length));

  const change = (markup: string, newCaret: number) => {
    latestValue.current = markup;
    setCaret(newCaret);
    setSelection(undefined);
    onChangeText(markup);
  };

  /** iOS leaves the caret before a text that the app has filled in. */
  const moveToEnd = useLatestCallback(() => {
    if (value && !hasTyped.current) {
      setSelection({ start: shown.text.length, end: shown.text.length });
    }
  });

  const type = (text: string) => {
    hasTyped.current = true;
    // The field may report two changes before the first one has rendered.
    const edited = editText(showMarkup(latestValue.current), text);
    change(toMarkup(edited.shown), edited.caret);
  };

  const choose = useLatestCallback((mention: Mention) => {
    if (!word) {
      return;
    }
    const chosen = replaceWord(shown, word, mention);
    if (chosen.markup.length > maxLength) {
      showToastEx(`Nội dung chỉ dài tối đa ${maxLength} ký tự`);
      return;
    }
    change(chosen.markup, chosen.caret);
    setSelection({ start: chosen.caret, end: chosen.caret });
  });

  return (
    <View style={styles.container}>
      {renderSuggestions(word?.keyword, choose)}
      <View style={styles.box}>
        <MentionField
          {...others}
          ref={field}
          style={[styles.field, isExpanded ? styles.lines : styles.line]}
          shown={shown}
          maxLength={Math.max(maxLength - value.length + shown.text.length, 0)}
          onChangeText={type}
          selection={selection}
          onSelectionChange={({ nativeEvent }) => {
            setCaret(nativeEvent.selection.end);
            setSelection(undefined);
          }}
          onFocus={event => {
            onFocus?.(event);
            hasTyped.current = false;
            if (Platform.OS === 'ios') {
              later(moveToEnd, IOS_CARET_DELAY_MS);
            }
          }}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  box: { backgroundColor: AppColors.tertiary_grey_3, borderRadius: AppSpaces.S24, overflow: 'hidden' },
  field: {
    borderColor: 'transparent',
    color: AppColors.black,
    fontSize: FSize.S14,
    fontWeight: '500',
    lineHeight: 20,
    minHeight: AppSpaces.S48,
    paddingHorizontal: AppSpaces.S16,
  },
  // Lines that scroll away would show in a padding, but not in a border.
  line: {
    borderBottomWidth: AppSpaces.S14,
    borderTopWidth: AppSpaces.S14,
    maxHeight: AppSpaces.S48,
    paddingBottom: 0,
    paddingTop: 0,
  },
  lines: {
    borderBottomWidth: AppSpaces.S10,
    borderTopWidth: AppSpaces.S10,
    maxHeight: AppSpaces.S80,
    paddingBottom: AppSpaces.S4,
    paddingTop: AppSpaces.S4,
  },
});
