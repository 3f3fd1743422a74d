import { useSelector } from 'react-redux';

import { accountTypeSelector, userProfileIdSelector } from '@/state/selectors';

/** The guest whose things an account takes over when he signs in or registers. */
export function useGuestId(): number | undefined {
  const id = useSelector(userProfileIdSelector.selector, userProfileIdSelector.equalityFn);
  const accountType = useSelector(accountTypeSelector.selector, accountTypeSelector.equalityFn);
  return accountType === 'GUEST' ? id : undefined;
}
