import { useRef } from 'react';

import { confirmOtherAccount } from '@/flows/session/storeSignIn';
import { unsentWork } from '@/flows/session/unsentWork';

import { useGuestId } from './useGuestId';

/**
 * Returns a function that begins a sign-in, which moves a guest's items to the account. If he would lose something, it asks
 * him first, and resolves to undefined if he refuses. Another attempt doesn't ask again.
 */
export function useGuestConsent() {
  const isGuest = useGuestId() !== undefined;
  const accepted = useRef('');

  return <Result>(signIn: () => Promise<Result>): Promise<Result | undefined> => {
    const lost = isGuest && unsentWork(true);
    if (!lost || lost === accepted.current) {
      return signIn();
    }
    return new Promise(resolve => {
      const agree = () => {
        accepted.current = lost;
        resolve(signIn());
      };
      confirmOtherAccount(lost, agree, () => resolve(undefined));
    });
  };
}
