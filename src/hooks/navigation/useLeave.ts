import { useNavigation } from '@react-navigation/native';

/** Goes back only while this screen is focused, so that a double press or a late response can't pop the one below. */
export function useLeave(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  };
}
