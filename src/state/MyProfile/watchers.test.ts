/** @jest-environment jsdom */
import { replayVerifications } from '@/flows/profile/replayVerifications';
import { restClient } from '@/services/restClient';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';
import { pause, until } from '@/testing/realTime';
import { type Answer, drop, json, startServer } from '@/testing/server';
import { disk, safe } from '@/testing/storage';

import { LoginSuccessAction } from '../Login/actions';
import { sagaMiddleware, store } from '../store';

import {
  FeedbackUnreadNumberRequestAction,
  ProfileRequestAction,
  ProfileSuccessAction,
  SignOutRequestAction,
  SignOutSuccessAction,
  VerifyFaceBookRequestAction,
  VerifyPhoneNumberRequestAction,
} from './actions';
import { initState } from './reducer';
import { didVerifyFacebookWatcher, didVerifyPhoneNumberWatcher, profileWatcher, signOutWatcher } from './watchers';

jest.mock('@/platform/storage/storage', () => require('@/testing/storage'));
jest.mock('@/services/socket/socketClient');

const PROFILE = '/private/profile';
const FEEDBACK = '/private/profile/getReddotStatus';
const PHONE = '/private/profile/verify-phone-number';
const FACEBOOK = '/private/profile/verify-facebook';
const LOGOUT = '/private/profile/logout';

const lan = { ...initState.userProfile, id: 7, fullname: 'Lan', accountType: 'EMAIL' as const };
const fine = json(200, { responseCode: 200 });
const answers: Record<string, Answer> = {};

let server: Awaited<ReturnType<typeof startServer>>;

const calls = (path: string) => server.received.filter(call => call.path === path);
const bodies = (path: string) => calls(path).map(({ body }) => JSON.parse(body));
const authorization = () => restClient.defaults.headers.common.Authorization;

/** Answers when told to, so that something can happen in between. */
function hold(path: string, answer: Answer) {
  let release = () => {};
  answers[path] = response => (release = () => answer(response));
  return () => release();
}

beforeAll(async () => {
  server = await startServer(answers);
  restClient.defaults.baseURL = server.url;
  restClient.defaults.timeout = 1000;
  [profileWatcher, didVerifyFacebookWatcher, didVerifyPhoneNumberWatcher, signOutWatcher].forEach(watcher =>
    sagaMiddleware.run(watcher),
  );
});
afterAll(() => server.close());

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  server.received.length = 0;
  Object.assign(answers, {
    [PROFILE]: json(200, { responseCode: 200, data: lan }),
    [FEEDBACK]: json(200, { responseCode: 200, data: { feedbackNumber: 3 } }),
    [PHONE]: fine,
    [FACEBOOK]: fine,
    [LOGOUT]: fine,
  });
  store.dispatch(LoginSuccessAction({ token: 'of-lan' }));
  store.dispatch(ProfileSuccessAction(lan));
  restClient.defaults.headers.common.Authorization = 'of-lan';
});
afterEach(() => jest.clearAllMocks());

test('a burst of requests loads the profile once, after the last', async () => {
  answers[PROFILE] = json(200, { responseCode: 200, data: { ...lan, fullname: 'Lan Anh' } });
  let last = 0;
  for (let request = 0; request < 5; request++) {
    store.dispatch(ProfileRequestAction());
    last = Date.now();
    await pause(50);
  }
  await until(() => store.getState().MyProfile.userProfile.fullname === 'Lan Anh');
  expect(Date.now() - last).toBeGreaterThanOrEqual(790);
  expect(calls(PROFILE)).toHaveLength(1);
});

test('what was asked for one user says nothing about the next', async () => {
  const answerProfile = hold(PROFILE, json(200, { responseCode: 200, data: lan }));
  const answerFeedback = hold(FEEDBACK, json(200, { responseCode: 200, data: { feedbackNumber: 3 } }));
  const refuseFacebook = hold(FACEBOOK, json(500, { responseCode: 500 }));
  const refusePhone = hold(PHONE, json(500, { responseCode: 500 }));
  store.dispatch(ProfileRequestAction());
  store.dispatch(FeedbackUnreadNumberRequestAction());
  store.dispatch(VerifyFaceBookRequestAction({ token: 'fb-of-lan' }));
  store.dispatch(VerifyPhoneNumberRequestAction({ phoneNumber: '+84912345678' }));
  await until(() => server.received.length === 4);

  store.dispatch(SignOutSuccessAction());
  [answerProfile, answerFeedback, refuseFacebook, refusePhone].forEach(answer => answer());
  await pause(50);

  expect(store.getState().MyProfile).toMatchObject({ userProfile: initState.userProfile, signoutStatus: 'SUCCESS' });
  expect(store.getState().MyProfile.feedbackUnread).toBeUndefined();
  expect([...disk, ...safe]).toEqual([]);
});

test('what could not be verified is kept, a token encrypted, and goes out once with the next launch', async () => {
  answers[FACEBOOK] = answers[PHONE] = drop;
  store.dispatch(VerifyFaceBookRequestAction({ token: 'fb-of-lan' }));
  store.dispatch(VerifyPhoneNumberRequestAction({ phoneNumber: '0912345678' }));
  await until(() => disk.size && safe.size);
  expect([...disk]).toEqual([['SYNC_VERIFY_PHONE', '0912345678']]);
  expect([...safe]).toEqual([['SYNC_VERIFY_FACEBOOK', 'fb-of-lan']]);

  server.received.length = 0;
  answers[FACEBOOK] = answers[PHONE] = fine;
  await Promise.all([replayVerifications(), replayVerifications()]);
  await until(() => !disk.size && !safe.size);
  expect(bodies(PHONE)).toEqual([{ phoneNumber: '+84912345678' }]);
  expect(bodies(FACEBOOK)).toEqual([{ token: 'fb-of-lan' }]);
  await until(() => calls(PROFILE).length);
});

test.each([
  ['no network', drop, 601],
  ['a server in trouble', json(500, { responseCode: 500 }), 500],
])('with %s nobody is signed out', async (_, answer, status) => {
  answers[LOGOUT] = answer;
  const before = store.getState();
  store.dispatch(SignOutRequestAction());
  await until(() => store.getState().MyProfile.signoutStatus === 'FAILURE');

  const { signoutStatus, signoutError, ...profile } = store.getState().MyProfile;
  expect([signoutStatus, signoutError]).toMatchObject(['FAILURE', { status }]);
  expect({ ...store.getState(), MyProfile: profile }).toMatchObject({
    AuthPersistent: before.AuthPersistent,
    MyProfile: { userProfile: lan },
  });
  expect(authorization()).toBe('of-lan');
  expect(disconnectSocket).not.toHaveBeenCalled();
});

test.each([
  ['the backend has ended the session', fine],
  ['it had ended before, as when the first answer got lost', json(401, { responseCode: 401 })],
])('the user is signed out once %s', async (_, answer) => {
  answers[LOGOUT] = answer;
  disk.set('SYNC_VERIFY_PHONE', '0912345678');
  safe.set('SYNC_VERIFY_FACEBOOK', 'fb-of-lan');
  const steps: unknown[] = [];
  jest.mocked(disconnectSocket).mockImplementation(() => void steps.push('disconnect'));
  jest.mocked(clearSocket).mockImplementation(() => void steps.push('forget'));
  const stopWatching = store.subscribe(() => {
    if (!store.getState().AuthPersistent.session) {
      steps.push(['reset', authorization()]);
    }
  });
  store.dispatch(SignOutRequestAction());
  await until(() => store.getState().MyProfile.signoutStatus === 'SUCCESS');
  stopWatching();
  await until(() => !disk.size && !safe.size);

  expect(calls(LOGOUT)).toMatchObject([{ headers: { authorization: 'of-lan' } }]);
  expect(steps).toEqual(['disconnect', 'forget', ['reset', '']]);
  expect(store.getState().MyProfile.userProfile).toEqual(initState.userProfile);
});
