import type * as AppleAuthentication from 'expo-apple-authentication';
import { useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface AppleButtonProps {
  accessibilityLabel: string;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
}

/** Apple's native button. Renders nothing where Sign in with Apple is unavailable. */
export function AppleButton(props: AppleButtonProps) {
  const [library, setLibrary] = useState<typeof AppleAuthentication>();
  useEffect(() => {
    import('expo-apple-authentication')
      .then(async found => (await found.isAvailableAsync()) && setLibrary(found))
      .catch(() => undefined);
  }, []);

  if (!library) {
    return null;
  }
  const { AppleAuthenticationButton, AppleAuthenticationButtonStyle, AppleAuthenticationButtonType } = library;
  return (
    <AppleAuthenticationButton
      {...props}
      buttonStyle={AppleAuthenticationButtonStyle.BLACK}
      buttonType={AppleAuthenticationButtonType.SIGN_IN}
      cornerRadius={20}
    />
  );
}
