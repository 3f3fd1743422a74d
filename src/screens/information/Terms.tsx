import { View } from 'react-native';

export function Terms() {
  return <View />;
}
