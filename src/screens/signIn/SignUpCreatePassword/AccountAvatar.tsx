import { View } from 'react-native';

export function AccountAvatar() {
  return <View />;
}
