import { type StyleProp, View, type ViewStyle } from 'react-native';

export function SocialSignInButtons({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  return <View style={containerStyle} />;
}
