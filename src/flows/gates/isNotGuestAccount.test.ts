import type { AccountType, UserProfile } from '@/models/UserProfile';
import { ProfileSuccessAction, SignOutSuccessAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { IgnoreSellerSignInRequireAction } from '@/state/TooltipManagement/actions';
import { emitter } from '@/utils/emitter';
import { NAVIGATION_ACTIONS } from '@/utils/NavigationServices';

import { isNotGuestAccount } from './isNotGuestAccount';

const open = jest.fn();
emitter.on(NAVIGATION_ACTIONS.NAVIGATE, open);

beforeEach(() => {
  open.mockClear();
  store.dispatch(SignOutSuccessAction());
});

const setAccountType = (accountType?: AccountType) =>
  store.dispatch(ProfileSuccessAction({ accountType } as UserProfile));

test.each<[string, AccountType | undefined, skipCheck: boolean, willBeSeller: boolean, expected: string]>([
  ['a member', 'EMAIL', false, false, 'passes'],
  ['a member who sells', 'EMAIL', false, true, 'passes'],
  ['a guest with skipCheck', 'GUEST', true, false, 'passes'],
  ['a guest', 'GUEST', false, false, 'SIGNIN'],
  ['a guest who sells', 'GUEST', false, true, 'WILL_BE_SELLER'],
  ['a user whose profile has not loaded', undefined, false, false, 'SIGNIN'],
  ['a user without an account type', null as never, false, false, 'SIGNIN'],
])('%s', (_, accountType, skipCheck, willBeSeller, expected) => {
  const callback = jest.fn();
  setAccountType(accountType);
  isNotGuestAccount(callback, skipCheck, willBeSeller);
  if (expected === 'passes') {
    expect(callback.mock.calls).toEqual([[true]]);
    expect(open).not.toHaveBeenCalled();
  } else {
    expect(callback).not.toHaveBeenCalled();
    expect(open.mock.calls).toEqual([
      ['InAppAuthStack', { screen: 'SignIn', flow: expected, callbackResult: expect.any(Function) }],
    ]);
  }
});

test('tells the callback whether the guest signed in or skipped', () => {
  const callback = jest.fn();
  setAccountType('GUEST');
  isNotGuestAccount(callback, false, true);
  const [, { callbackResult }] = open.mock.lastCall!;
  callbackResult();
  callbackResult(true);
  expect(callback.mock.calls).toEqual([[], [undefined, true]]);
});

test('a guest who chose to sell without an account is prompted only for other actions, until sign-out', () => {
  const callback = jest.fn();
  store.dispatch(IgnoreSellerSignInRequireAction());
  setAccountType('GUEST');
  isNotGuestAccount(callback, false, true);
  expect(callback.mock.calls).toEqual([[true]]);

  isNotGuestAccount(callback);
  store.dispatch(SignOutSuccessAction());
  isNotGuestAccount(callback, false, true);
  expect(callback).toHaveBeenCalledTimes(1);
  expect(open).toHaveBeenCalledTimes(2);
});
