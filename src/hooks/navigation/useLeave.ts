import { StackActions, useNavigation, useRoute } from '@react-navigation/native';

import type { OpenScreen } from '@/utils/NavigationServices';

/** Goes back only while this screen is focused, so that a double press or a late response can't pop the one below. */
export function useLeave(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  };
}

/** Takes this screen out of its stack even while another covers it: for a form that must not be sent again. */
export function useRemoveScreen(): () => void {
  const navigation = useNavigation();
  const { key } = useRoute();
  return () => {
    const stack = navigation.getState();
    if (navigation.isFocused()) {
      // Closes a nested stack too, if this is its first screen.
      navigation.goBack();
    } else if (stack?.routes.some(route => route.key === key)) {
      navigation.dispatch({ ...StackActions.pop(), source: key, target: stack.key });
    }
  };
}

/** Puts another screen in this one's place, even while a third one covers it, unless this one has closed. */
export function useReplaceScreen(): OpenScreen {
  const navigation = useNavigation();
  const { key } = useRoute();
  return (name, ...[params]) => {
    const stack = navigation.getState();
    if (stack?.routes.some(route => route.key === key)) {
      navigation.dispatch({ ...StackActions.replace(name, params), source: key, target: stack.key });
    }
  };
}
