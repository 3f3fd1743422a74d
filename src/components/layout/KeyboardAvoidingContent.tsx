import { memo, useEffect, useSyncExternalStore } from 'react';
import {
  Keyboard,
  KeyboardAvoidingView,
  type KeyboardAvoidingViewProps,
  Platform,
  type ScrollView,
  StyleSheet,
  TextInput,
} from 'react-native';

export interface KeyboardAvoidingContentProps extends KeyboardAvoidingViewProps {
  /** The room to leave under the focused field. Without it, Android leaves none. */
  fieldMargin?: number;
}

const FIELD_MARGIN_PX = 16;
/** Android reports the keyboard only once it is up, so the form makes room after the event. */
const ANDROID_LAYOUT_MS = 100;

/**
 * A form's container: it ends above the keyboard and scrolls the focused field into view. If its parent doesn't start
 * at the top of the screen, pass that distance as `keyboardVerticalOffset`. A `paddingBottom` in `style` has no effect.
 */
export const KeyboardAvoidingContent = memo(function KeyboardAvoidingContent({
  enabled = true,
  behavior = 'padding',
  fieldMargin,
  style,
  ...others
}: KeyboardAvoidingContentProps) {
  const isShown = useSyncExternalStore(subscribeToKeyboard, isKeyboardShown, isKeyboardShown);

  useEffect(() => {
    // iOS leaves a multiline field covered.
    if (enabled && Platform.OS === 'ios') {
      const subscription = Keyboard.addListener('keyboardDidShow', () => scrollToFocusedField(fieldMargin));
      return () => subscription.remove();
    }
  }, [enabled, fieldMargin]);

  useEffect(() => {
    // A shrinking Android scroll view keeps the focused field in view, but not the error message under it.
    if (enabled && isShown && fieldMargin && Platform.OS === 'android') {
      const timer = setTimeout(() => scrollToFocusedField(fieldMargin), ANDROID_LAYOUT_MS);
      return () => clearTimeout(timer);
    }
  }, [enabled, isShown, fieldMargin]);

  return (
    <KeyboardAvoidingView
      {...others}
      behavior={behavior}
      // On Android, KeyboardAvoidingView keeps padding as tall as the system bars after the keyboard closes.
      enabled={enabled && (isShown || Platform.OS !== 'android')}
      style={[styles.fill, style]}
    />
  );
});

const isKeyboardShown = () => Keyboard.isVisible();

function subscribeToKeyboard(onChange: () => void) {
  const subscriptions = [
    Keyboard.addListener('keyboardDidShow', onChange),
    Keyboard.addListener('keyboardDidHide', onChange),
  ];
  return () => subscriptions.forEach(subscription => subscription.remove());
}

function scrollToFocusedField(margin = FIELD_MARGIN_PX) {
  const field = TextInput.State.currentlyFocusedInput();
  let parent = field?.parentElement;
  while (parent && !('scrollTo' in parent)) {
    parent = parent.parentElement;
  }
  if (!parent) {
    return;
  }
  const fieldRect = field.getBoundingClientRect();
  const viewport = parent.getBoundingClientRect();
  const covered = fieldRect.bottom + margin - viewport.bottom;
  if (covered > 0) {
    // Never scrolls past the top of a field that is taller than the viewport.
    const distance = Math.min(covered, fieldRect.top - viewport.top);
    (parent as unknown as ScrollView).scrollTo({ y: parent.scrollTop + distance });
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
