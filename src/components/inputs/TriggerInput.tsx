/*
 * Wraps a text input and watches for a word that starts with the trigger. Text and cursor go into
 * a word tracker as the user types, and after a pause the tracker is asked for the word to report.
 * The parent then answers through the ref with a suggestion, which the tracker puts in the word's
 * place. The displayed text is `value` if given and local state otherwise, while the tracker keeps
 * its own copy that can be read before the next render.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { HitSlop } from '@/components/buttons/HitSlop';
import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { Icon } from '@/components/media/Icon';
import { useDebouncedCallback } from '@/hooks/timing/useDebouncedCallback';
import { AppTheme } from '@/theme/colors';
import { AppSpaces, fontFamily, FSize } from '@/theme/sizes';

import { keepFocusProps } from './fieldParts';
import { TextInputWrapFont } from './TextInputWrapFont';
import { createWordTracker } from './triggeredWord';

export interface TriggerInputHandle {
  focus: () => void;
  /** Resolves after the text has rendered. */
  setText: (text: string) => Promise<void>;
  /** The latest text typed. */
  readonly getText: string;
  /** Replaces the reported word with a suggestion, and resolves with the new text. */
  onSetTriggerdText: (chosen?: string) => Promise<string | undefined>;
}

export interface TriggerInputProps extends Pick<
  TextInputProps,
  | 'autoFocus'
  | 'defaultValue'
  | 'editable'
  | 'multiline'
  | 'onChangeText'
  | 'onSelectionChange'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'value'
> {
  /** The character that triggers suggestions, such as "#" or "@". */
  trigger?: string;
  /** Called with the word before the cursor, including its trigger, or with undefined when there is none. */
  onTriggered?: (word?: string) => void;
  /** Debounce delay for `onTriggered`, in ms. */
  debounceTrigger?: number;
  /**
   * Called 100 ms after the focus, and not at all if the field loses it sooner.
   */
  onFocus?: () => void;
  onBlur?: () => void;
  /**
   * Applied first, so the handlers, value, placeholder and style set by the component replace any
   * given here.
   */
  textInputProps?: TextInputProps;
  /**
   * The button appears while the field has focus and text, but its room at the right is reserved
   * throughout.
   */
  showClearButton?: boolean;
  borderWhenFocus?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  styleContainer?: StyleProp<ViewStyle>;
  /**
   * Can't change the text colour or the font family, which are applied after it.
   */
  style?: StyleProp<TextStyle>;
  ref?: Ref<TriggerInputHandle>;
}

const FOCUS_DELAY_MS = 100;

/** A text field that reports the "#hashtag" or "@mention" being typed, and can replace it with a suggestion. */
export function TriggerInput({
  trigger = '@',
  onTriggered,
  debounceTrigger = 500,
  value,
  defaultValue = '',
  onChangeText,
  onSelectionChange,
  onFocus,
  onBlur,
  placeholder = 'Nhập',
  textInputProps,
  showClearButton = false,
  borderWhenFocus = false,
  onLayout,
  styleContainer,
  style,
  ref,
  ...others
}: TriggerInputProps) {
  // Wrapped in an object so that setting the same text again still counts as a change; a promise
  // from `setText` would otherwise stay pending.
  const [uncontrolled, setUncontrolled] = useState({ text: defaultValue });
  const text = value ?? uncontrolled.text;
  const [lastDefault, setLastDefault] = useState(defaultValue);
  const [isOnFocus, setIsOnFocus] = useState(false);
  const input = useRef<TextInput>(null);
  // One tracker for the life of the field. It is changed in place and causes no render by itself.
  const [words] = useState(createWordTracker);
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pendingResolvers = useRef<(() => void)[]>([]);

  // A default that arrives late fills an empty field but doesn't overwrite text: "ghế" replaces
  // "", while a later "bàn" leaves "ghế" in place. The last default must be stored, or this would
  // run again on every render.
  if (defaultValue !== lastDefault) {
    setLastDefault(defaultValue);
    if (defaultValue && !uncontrolled.text) {
      setUncontrolled({ text: defaultValue });
    }
  }

  // Passes on changes made by the parent, such as emptying the field, so that the tracker doesn't
  // build the next text from an old one.
  useEffect(() => {
    if (value !== undefined) {
      words.setText(value);
    }
  }, [value, words]);
  // Runs after the new text is rendered. `splice(0)` empties the list while reading it, so each
  // promise is resolved once.
  useEffect(() => pendingResolvers.current.splice(0).forEach(resolve => resolve()), [uncontrolled]);
  useEffect(() => () => clearTimeout(focusTimer.current), []);

  const debouncedCheck = useDebouncedCallback(() => {
    // The tracker is read when the delay ends, so it knows the cursor event that followed the last
    // change. Undefined means that there is nothing to report; an empty string is reported as
    // undefined, meaning no word.
    const found = trigger && onTriggered ? words.findWord(trigger) : undefined;
    if (found !== undefined) {
      onTriggered?.(found || undefined);
    }
  }, debounceTrigger);

  const change = (typed = '') => {
    // The tracker is updated before the callback, so `getText` is already current inside
    // `onChangeText`.
    words.setText(typed);
    if (value === undefined) {
      setUncontrolled({ text: typed });
    }
    onChangeText?.(typed);
  };

  // Has no dependency list, so the handle is renewed on each render and `onSetTriggerdText` sees
  // the text now displayed.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    setText: newText => {
      words.setText(newText);
      setUncontrolled({ text: newText });
      // The promise runs its function at once, which puts the resolver on the list before the
      // effect for this change.
      return new Promise(resolve => pendingResolvers.current.push(resolve));
    },
    get getText() {
      return words.getText();
    },
    onSetTriggerdText: async chosen => {
      if (!chosen) {
        return undefined;
      }
      // The tracker doesn't hear of a default text until something is typed, so it is given the
      // displayed text here.
      if (!words.getText()) {
        words.setText(text);
      }
      const newText = words.replaceWord(chosen);
      // Shows the result in an uncontrolled field. `onChangeText` is not called, so a parent that
      // passes `value` has to store the resolved text itself.
      setUncontrolled({ text: newText });
      return newText;
    },
  }));

  return (
    <View onLayout={onLayout} style={[styles.container, styleContainer]}>
      <TextInputWrapFont
        {...textInputProps}
        {...others}
        ref={input}
        placeholder={placeholder}
        value={text}
        onChangeText={typed => {
          change(typed);
          // Typing starts the check; moving the cursor alone just updates the tracker.
          debouncedCheck();
        }}
        onSelectionChange={event => {
          words.setCursor(event.nativeEvent.selection.start);
          onSelectionChange?.(event);
        }}
        onFocus={() => {
          setIsOnFocus(true);
          focusTimer.current = setTimeout(() => onFocus?.(), FOCUS_DELAY_MS);
        }}
        onBlur={() => {
          setIsOnFocus(false);
          // Without this a quick focus and blur would call `onFocus` after `onBlur`.
          clearTimeout(focusTimer.current);
          onBlur?.();
        }}
        style={[
          styles.input,
          showClearButton && styles.besideClear,
          borderWhenFocus && styles.border,
          borderWhenFocus && isOnFocus && styles.focused,
          style,
          styles.font,
        ]}
      />
      {showClearButton && isOnFocus && text !== '' && (
        <TouchableDebounce
          accessibilityLabel="Xoá"
          hitSlop={HitSlop}
          onPress={() => {
            // Reports at once that there is no word, without waiting for the debounce, and then
            // empties the text through the same path as typing.
            onTriggered?.();
            change('');
          }}
          style={styles.clear}
          {...keepFocusProps}
        >
          <Icon icon="cancel" size="small" color={AppTheme.colors.tertiary} />
        </TouchableDebounce>
      )}
    </View>
  );
}

/**
 * The transparent border keeps the text in place when focus colours it.
 */
const styles = StyleSheet.create({
  container: { width: '100%' },
  input: { fontSize: FSize.S14, height: AppSpaces.S40, margin: 0, padding: 0 },
  besideClear: { paddingRight: AppSpaces.S28 },
  border: { borderColor: 'transparent', borderWidth: 1 },
  focused: { borderColor: AppTheme.colors.secondary },
  font: { color: AppTheme.colors.secondary, fontFamily },
  clear: { position: 'absolute', right: AppSpaces.S6, top: Platform.OS === 'android' ? AppSpaces.S14 : AppSpaces.S12 },
});
