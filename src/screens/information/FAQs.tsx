import { View } from 'react-native';

export function FAQs() {
  return <View />;
}
