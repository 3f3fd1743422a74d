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

export type KeyboardAvoidingContentProps = KeyboardAvoidingViewProps;

/**
 * The outer box of a form: it ends above the keyboard, and the field being typed in scrolls into sight. Where its
 * parent doesn't begin at the top of the screen, `keyboardVerticalOffset` says how far below it does.
 */
export const KeyboardAvoidingContent = memo(function KeyboardAvoidingContent({
  enabled = true,
  behavior = 'padding',
  style,
  ...others
}: KeyboardAvoidingContentProps) {
  const isShown = useSyncExternalStore(subscribeToKeyboard, isKeyboardShown, isKeyboardShown);

  useEffect(() => {
    // Android scrolls to the focused field when the room gets smaller; iOS leaves one of several lines covered.
    if (enabled && Platform.OS === 'ios') {
      const subscription = Keyboard.addListener('keyboardDidShow', scrollToFocusedField);
      return () => subscription.remove();
    }
  }, [enabled]);

  return (
    <KeyboardAvoidingView
      {...others}
      behavior={behavior}
      // On Android the platform's view keeps a strip as high as the system bars when the keyboard has gone.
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

const MARGIN = 16;

function scrollToFocusedField() {
  const field = TextInput.State.currentlyFocusedInput();
  let parent = field?.parentElement;
  while (parent && !('scrollTo' in parent)) {
    parent = parent.parentElement;
  }
  if (!parent) {
    return;
  }
  const fieldBox = field.getBoundingClientRect();
  const sight = parent.getBoundingClientRect();
  const covered = fieldBox.bottom + MARGIN - sight.bottom;
  if (covered > 0) {
    // A field higher than the room shows its beginning.
    const way = Math.min(covered, fieldBox.top - sight.top);
    (parent as unknown as ScrollView).scrollTo({ y: parent.scrollTop + way });
  }
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
