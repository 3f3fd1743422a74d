/*
 * Gives guests a sign-in button in the header and renders nothing for other account types.
 */
import { useSelector } from 'react-redux';

import { Button } from '@/components/DesignKit';
import { isNotGuestAccount } from '@/flows/gates/isNotGuestAccount';
import { accountTypeSelector } from '@/state/selectors';

/**
 * The gate expects an action to continue with, but nothing follows sign-in here, so it does
 * nothing.
 */
const openSignIn = () => isNotGuestAccount(() => undefined);

export function GuestSignInButton() {
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  return accountType === 'GUEST' ? (
    <Button type="clear" iconName="signin" accessibilityLabel="Đăng nhập" onPress={openSignIn} />
  ) : null;
}
