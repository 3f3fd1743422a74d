/*
 * Signs somebody in on top of a seeded former session and compares what is left of the state.
 * `useAs` fills the store and starts the watchers, `signIn` then runs `beginSession` through
 * `perform`, and the assertions read the state, the dispatched types and the calls of the mocked
 * socket client. Seeding has to come first, because the outcome depends on the login type stored
 * before.
 */
import type { Locale } from '@/models/Locale';
import type { UserProfile } from '@/models/UserProfile';
import { sessionHeaders } from '@/services/sessionHeaders';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';
import { LoginSuccessAction, type LoginType } from '@/state/Login/actions';
import { SignUpSuccessAction } from '@/state/SignUp/actions';
import { dispatchedTypes, getState, perform, setState, startWatchers } from '@/testing';

import { beginSession } from './beginSession';

jest.mock('@/services/socket/socketClient');

const district = (id: number): Locale => ({ id, shortName: `Quận ${id}`, lat: 10.8, lng: 106.7, isCurrent: true });
const lan = { id: 7, fullname: 'Lan', accountType: 'EMAIL' } as UserProfile;
const draft = { name: 'Ghế mây' };

function useAs(loginType: LoginType): void {
  // The former user has id 6 and `lan` has id 7, so the sign-in is that of another person.
  setState({
    AuthPersistent: { session: { token: 'old' }, loginType },
    MyProfile: { userProfile: { ...lan, id: 6 }, locales: [district(1)], usingLocaleMode: 'SAVED_LOCALE' },
    NotificationReducer: { notifyBadge: '5' },
    postProduct: { infoDescriptionPost: draft },
  });
  startWatchers();
}

/**
 * Both elements are optional, so `signIn(undefined, lan)` can pass a profile without its status.
 */
const signIn = (...[status, profile]: [{ locales: Locale[] }?, UserProfile?]) =>
  perform(() => beginSession(LoginSuccessAction({ token: 'new' }, 'username/password'), status, profile));

test.each<[LoginType, object | undefined, boolean]>([
  ['guest', draft, false],
  ['username/password', undefined, true],
])('after a "%s" session, another person finds only what may stay', async (loginType, keptDraft, signsOut) => {
  useAs(loginType);
  await signIn({ locales: [district(2)] }, lan);
  const { AuthPersistent, MyProfile, NotificationReducer, postProduct } = getState();
  expect(MyProfile).toMatchObject({ userProfile: lan, locales: [district(2)], usingLocaleMode: 'SAVED_LOCALE' });
  expect([NotificationReducer.notifyBadge, postProduct.infoDescriptionPost]).toEqual([undefined, keptDraft]);
  expect([AuthPersistent.session?.token, sessionHeaders.Authorization]).toEqual(['new', 'new']);
  expect(dispatchedTypes().includes('@@profile/SIGN_OUT_SUCCESS')).toBe(signsOut);
  // One disconnect and one clear per sign-in; exact counts need call records that start empty for
  // each row.
  expect([disconnectSocket, clearSocket].map(step => jest.mocked(step).mock.calls.length)).toEqual([1, 1]);
});

test('a profile without its districts is not used yet, or the onboarding would overwrite them', async () => {
  useAs('username/password');
  await signIn(undefined, lan);
  // Both the former profile and `lan` have the type EMAIL, so undefined proves that the old one is
  // gone and the new one was not stored.
  expect(getState().MyProfile.userProfile.accountType).toBeUndefined();
});

test('a guest who registers loses nothing', async () => {
  useAs('guest');
  const before = getState();
  await perform(() => beginSession(SignUpSuccessAction({ token: 'new' }, 'phoneNumber')));
  const { NotificationReducer, postProduct, Toggles } = getState();
  expect({ NotificationReducer, postProduct, Toggles }).toEqual({
    NotificationReducer: before.NotificationReducer,
    postProduct: before.postProduct,
    Toggles: before.Toggles,
  });
  // `SignUpSuccessAction` doesn't match `LoginSuccessAction`, so `beginSession` skips
  // `endPreviousSession` and the connection stays.
  expect(disconnectSocket).not.toHaveBeenCalled();
});
