import { View } from 'react-native';

export function PrivatePolicy() {
  return <View />;
}
