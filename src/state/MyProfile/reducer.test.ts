import { restClient } from '@/services/restClient';

import { SignUpSuccessAction } from '../SignUp/actions';

import {
  ProfileFailureAction,
  ProfileOnfirstAction,
  ProfileStatusSuccessAction,
  ProfileSuccessAction,
  ProfileUpdateSuccessAction,
  SignOutFailureAction,
  VerifyPhoneNumberRequestAction,
} from './actions';
import { initState, MyProfile } from './reducer';
import { UpdateLocale } from './UpdateLocale';

const profile = { ...initState.userProfile, id: 7, phoneNumber: '+84901' };
const home = { id: 1, shortName: 'Q.1', lat: 1, lng: 2, isCurrent: true };
const work = { ...home, id: 2, isCurrent: false };
const state = { ...initState, userProfile: profile, locales: [home, work] };

test.each([
  ['a profile', ProfileSuccessAction(profile), { loadingStatus: 'SUCCESS', userProfile: profile }],
  ['a response without a profile', ProfileSuccessAction(undefined), { loadingStatus: 'SUCCESS' }],
  ['a failure', ProfileFailureAction('offline'), { loadingStatus: 'FAILURE', error: 'offline' }],
  ['a failed sign-out', SignOutFailureAction('offline'), { signoutStatus: 'FAILURE', signoutError: 'offline' }],
  [
    'an update of some fields',
    ProfileUpdateSuccessAction({ fullname: 'Lan' }),
    { editInfoStatus: 'SUCCESS', userProfile: { ...profile, fullname: 'Lan' } },
  ],
  [
    'a verification without a number',
    VerifyPhoneNumberRequestAction({}),
    { userProfile: { ...profile, verifyPhoneNumber: true } },
  ],
  [
    'favourite categories alone',
    ProfileStatusSuccessAction({ likeCateIds: [4] }),
    { profileStatusStatus: 'SUCCESS', likeCateIds: [4] },
  ],
  [
    'a status without districts',
    ProfileStatusSuccessAction({ locales: undefined }),
    { profileStatusStatus: 'SUCCESS', locales: undefined },
  ],
  [
    'a completed sign-up',
    SignUpSuccessAction({ token: 'new' }, 'phoneNumber'),
    { userProfile: { ...profile, accountType: 'PHONE_DUSKLEAF' } },
  ],
])('%s changes only its own fields', (_, action, changes) => {
  expect(MyProfile(state, action)).toEqual({ ...state, ...changes });
});

test('a failure also ends the first load', () => {
  const loading = MyProfile(initState, ProfileOnfirstAction());
  expect(loading.firstLoading).toBe(true);
  expect(MyProfile(loading, ProfileFailureAction('offline')).firstLoading).toBe(false);
});

test('replaces an updated district, and sets the header only for the current one', () => {
  const { common } = restClient.defaults.headers;
  const renamed = { ...home, aliasName: 'Nhà' };
  expect(MyProfile(state, UpdateLocale(renamed)).locales).toEqual([renamed, work]);
  expect(MyProfile(state, UpdateLocale(work)).locales).toEqual([home, work]);
  expect(MyProfile(state, UpdateLocale())).toEqual(state);
  expect(common.localeId).toBe('1');
});
