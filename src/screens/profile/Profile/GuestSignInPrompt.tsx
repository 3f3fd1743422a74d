/*
 * Offers guests a button that leads to the sign-in screen and renders nothing for other accounts.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { TouchableDebounce } from '@/components/CommonComponents';
import { Icon, Text } from '@/components/DesignKit';
import { accountTypeSelector } from '@/state/selectors';
import { AppColors } from '@/theme/colors';
import { AppSpaces } from '@/theme/sizes';
import { NavigationServices } from '@/utils/NavigationServices';

/**
 * Names both the stack and the screen inside it, because `SignIn` is reached through
 * `InAppAuthStack`. It needs nothing from the component, so one function serves all renders.
 */
const openSignIn = () => NavigationServices.navigate('InAppAuthStack', { screen: 'SignIn', flow: 'SIGNIN' });

/** Sign-in button, shown only to guests. */
export function GuestSignInPrompt() {
  // The account type is read from the store, so the button disappears as soon as a guest becomes
  // another kind of user.
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  // An account type that isn't known yet also ends here, so the button doesn't flash up while a
  // profile loads.
  if (accountType !== 'GUEST') {
    return null;
  }
  return (
    <TouchableDebounce onPress={openSignIn} style={styles.prompt}>
      <Icon icon="signin" color={AppColors.primary_green} />
      <Text style={styles.text}>Đăng ký/Đăng nhập</Text>
    </TouchableDebounce>
  );
}

const styles = StyleSheet.create({
  prompt: {
    alignItems: 'center',
    backgroundColor: AppColors.secondary_yellow,
    borderRadius: AppSpaces.S8,
    flexDirection: 'row',
    gap: AppSpaces.S8,
    marginBottom: AppSpaces.S16,
    marginHorizontal: AppSpaces.S16,
    minHeight: AppSpaces.S48,
    paddingHorizontal: AppSpaces.S16,
  },
  text: { color: AppColors.primary_green, fontWeight: '700' },
});
