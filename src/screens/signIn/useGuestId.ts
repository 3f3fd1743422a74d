import { useSelector } from 'react-redux';

import { accountTypeSelector, userProfileIdSelector } from '@/state/selectors';

/** The current guest's ID, so that the account can take over the guest's data on sign-in or sign-up. */
export function useGuestId(): number | undefined {
  const id = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  return accountType === 'GUEST' ? id : undefined;
}
