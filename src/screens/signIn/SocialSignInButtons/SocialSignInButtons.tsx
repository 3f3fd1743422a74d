/*
 * Shows the providers' sign-in buttons in a row, or one of them when the account type is known. A
 * single map from account type to button drives the rendering, the `SocialAccountType` type and
 * the `isSocial` check, so a provider added there reaches all three.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import type { AccountType } from '@/models/UserProfile';

import { AppleSignInButton } from './AppleSignInButton';
import { FacebookSignInButton } from './FacebookSignInButton';
import { GoogleSignInButton } from './GoogleSignInButton';

/**
 * The order of the keys is the order on the screen.
 */
const buttons = { APPLE: AppleSignInButton, FACEBOOK: FacebookSignInButton, GOOGLE: GoogleSignInButton };

export type SocialAccountType = keyof typeof buttons;

export const isSocial = (accountType?: AccountType): accountType is SocialAccountType =>
  !!accountType && accountType in buttons;

interface SocialSignInButtonsProps {
  /** Shows only the button of this type's provider. */
  accountType?: SocialAccountType;
  containerStyle?: StyleProp<ViewStyle>;
}

export const SocialSignInButtons = ({ accountType, containerStyle }: SocialSignInButtonsProps) => (
  <View style={[styles.row, containerStyle]}>
    {(Object.keys(buttons) as SocialAccountType[]).map(type => {
      const SignInButton = buttons[type];
      // Without `accountType` each type is compared with itself, so every button shows. With
      // 'GOOGLE' the other two give false, which React renders as nothing.
      return (accountType ?? type) === type && <SignInButton key={type} />;
    })}
  </View>
);

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
