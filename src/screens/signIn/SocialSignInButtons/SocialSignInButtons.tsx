import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { AppleSignInButton } from './AppleSignInButton';
import { FacebookSignInButton } from './FacebookSignInButton';
import { GoogleSignInButton } from './GoogleSignInButton';

export function SocialSignInButtons({ containerStyle }: { containerStyle?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.row, containerStyle]}>
      <AppleSignInButton />
      <FacebookSignInButton />
      <GoogleSignInButton />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
