/*
 * Draws the icon button for a provider whose sign-in is given as `authorize`. Pressing it hands
 * control to `useSocialSignIn`, which runs `authorize`, sends the result to the backend and
 * reports errors.
 */
import { StyleSheet } from 'react-native';

import { Button, Icon } from '@/components/DesignKit';
import type { IconName } from '@/components/media/Icon';
import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import { AppSpaces } from '@/theme/sizes';

import { useSocialSignIn } from './useSocialSignIn';

interface SocialButtonProps {
  icon: IconName;
  label: string;
  authorize: () => Promise<SocialLoginRequest | undefined>;
}

export function SocialButton({ icon, label, authorize }: SocialButtonProps) {
  // `isBusy` covers both the provider's step and the backend request, so the button shows its
  // loading state until the whole attempt ends.
  const { isBusy, start } = useSocialSignIn(authorize);
  return (
    <Button
      // Browsers allow a popup only during the press event itself.
      noDebounce
      accessibilityLabel={label}
      buttonStyle={styles.button}
      height={AppSpaces.S40}
      iconName={<Icon icon={icon} size={AppSpaces.S40} color={null} />}
      loading={isBusy}
      onPress={start}
      type="clear"
    />
  );
}

const styles = StyleSheet.create({
  button: { marginHorizontal: AppSpaces.S8, paddingHorizontal: 0, width: AppSpaces.S40 },
});
