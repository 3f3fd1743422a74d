import { useNavigation } from '@react-navigation/native';

/** Closes this screen and never the one below, as a second press while it slides away, or a late answer, would. */
export function useLeave(): () => void {
  const navigation = useNavigation();
  return () => {
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  };
}
