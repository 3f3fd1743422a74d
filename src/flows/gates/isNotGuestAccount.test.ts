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

const enter = (accountType?: AccountType) => store.dispatch(ProfileSuccessAction({ accountType } as UserProfile));

test.each<[string, AccountType | undefined, skipCheck: boolean, willBeSeller: boolean, expected: string]>([
  ['a member', 'EMAIL', false, false, 'passes'],
  ['a member who sells', 'EMAIL', false, true, 'passes'],
  ['a guest where everybody may', 'GUEST', true, false, 'passes'],
  ['a guest', 'GUEST', false, false, 'SIGNIN'],
  ['a guest who sells', 'GUEST', false, true, 'WILL_BE_SELLER'],
  ['somebody whose profile is still to come', undefined, false, false, 'SIGNIN'],
  ['somebody whose profile names no kind', null as never, false, false, 'SIGNIN'],
])('%s', (_, accountType, skipCheck, willBeSeller, expected) => {
  const callback = jest.fn();
  enter(accountType);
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

test('the action learns whether the guest has signed in or goes on without an account', () => {
  const callback = jest.fn();
  enter('GUEST');
  isNotGuestAccount(callback, false, true);
  const [, { callbackResult }] = open.mock.lastCall!;
  callbackResult();
  callbackResult(true);
  expect(callback.mock.calls).toEqual([[], [undefined, true]]);
});

test('who chose to sell without an account is asked again only for other things, until he signs out', () => {
  const callback = jest.fn();
  store.dispatch(IgnoreSellerSignInRequireAction());
  enter('GUEST');
  isNotGuestAccount(callback, false, true);
  expect(callback.mock.calls).toEqual([[true]]);

  isNotGuestAccount(callback);
  store.dispatch(SignOutSuccessAction());
  isNotGuestAccount(callback, false, true);
  expect(callback).toHaveBeenCalledTimes(1);
  expect(open).toHaveBeenCalledTimes(2);
});
