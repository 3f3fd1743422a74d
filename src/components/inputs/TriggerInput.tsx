import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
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
import { findTriggeredWord, trackWord, type WordRange } from './triggeredWord';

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
  onFocus?: () => void;
  onBlur?: () => void;
  textInputProps?: TextInputProps;
  showClearButton?: boolean;
  borderWhenFocus?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  styleContainer?: StyleProp<ViewStyle>;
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
  const [uncontrolled, setUncontrolled] = useState({ text: defaultValue });
  const text = value ?? uncontrolled.text;
  const [lastDefault, setLastDefault] = useState(defaultValue);
  const [isOnFocus, setIsOnFocus] = useState(false);
  const input = useRef<TextInput>(null);
  const localText = useRef('');
  const currPostionOfCursor = useRef(0);
  const word = useRef<WordRange>(undefined);
  const focusTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const pendingResolvers = useRef<(() => void)[]>([]);

  if (defaultValue !== lastDefault) {
    setLastDefault(defaultValue);
    if (defaultValue && !uncontrolled.text) {
      setUncontrolled({ text: defaultValue });
    }
  }

  const trackText = useCallback((newText: string) => {
    word.current &&= trackWord(word.current, localText.current, newText);
    localText.current = newText;
  }, []);

  useEffect(() => {
    if (value !== undefined) {
      trackText(value);
    }
  }, [value, trackText]);
  useEffect(() => pendingResolvers.current.splice(0).forEach(resolve => resolve()), [uncontrolled]);
  useEffect(() => () => clearTimeout(focusTimer.current), []);

  const debouncedCheck = useDebouncedCallback(() => {
    const cursor = currPostionOfCursor.current;
    const found = trigger && onTriggered ? findTriggeredWord(localText.current, cursor, trigger) : undefined;
    if (found === undefined) {
      return;
    }
    word.current = found
      ? { firstPositionOfWordByCursor: cursor - found.length, numberOfWordToReplace: found.length }
      : undefined;
    onTriggered?.(found || undefined);
  }, debounceTrigger);

  const change = (typed = '') => {
    trackText(typed);
    if (value === undefined) {
      setUncontrolled({ text: typed });
    }
    onChangeText?.(typed);
  };

  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    setText: newText => {
      trackText(newText);
      setUncontrolled({ text: newText });
      return new Promise(resolve => pendingResolvers.current.push(resolve));
    },
    get getText() {
      return localText.current;
    },
    onSetTriggerdText: async chosen => {
      if (!chosen) {
        return undefined;
      }
      const before = localText.current || text;
      const { firstPositionOfWordByCursor, numberOfWordToReplace } = word.current ?? {
        firstPositionOfWordByCursor: before.slice(0, currPostionOfCursor.current).search(/\S*$/),
        numberOfWordToReplace: 0,
      };
      const rest = before.slice(firstPositionOfWordByCursor + numberOfWordToReplace);
      localText.current = before.slice(0, firstPositionOfWordByCursor) + chosen + rest;
      word.current = { firstPositionOfWordByCursor, numberOfWordToReplace: chosen.length };
      setUncontrolled({ text: localText.current });
      return localText.current;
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
          debouncedCheck();
        }}
        onSelectionChange={event => {
          currPostionOfCursor.current = event.nativeEvent.selection.start;
          onSelectionChange?.(event);
        }}
        onFocus={() => {
          setIsOnFocus(true);
          focusTimer.current = setTimeout(() => onFocus?.(), FOCUS_DELAY_MS);
        }}
        onBlur={() => {
          setIsOnFocus(false);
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

const styles = StyleSheet.create({
  container: { width: '100%' },
  input: { fontSize: FSize.S14, height: AppSpaces.S40, margin: 0, padding: 0 },
  besideClear: { paddingRight: AppSpaces.S28 },
  border: { borderColor: 'transparent', borderWidth: 1 },
  focused: { borderColor: AppTheme.colors.secondary },
  font: { color: AppTheme.colors.secondary, fontFamily },
  clear: { position: 'absolute', right: AppSpaces.S6, top: Platform.OS === 'android' ? AppSpaces.S14 : AppSpaces.S12 },
});
