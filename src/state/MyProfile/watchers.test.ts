/** @jest-environment jsdom */
import { replayVerifications } from '@/flows/profile/replayVerifications';
import { clearNotifications } from '@/platform/badge/badge';
import { logOutOfFacebook } from '@/platform/socialSignIn/facebookSignIn';
import { restClient } from '@/services/restClient';
import { clearSocket, disconnectSocket } from '@/services/socket/socketClient';
import { runWatchers } from '@/state/core/watch';
import { pause, until } from '@/testing/realTime';
import { type Answer, drop, json, startServer } from '@/testing/server';
import { disk, safe } from '@/testing/storage';

import { LoginSuccessAction, SessionRenewedAction } from '../Login/actions';
import { sagaMiddleware, store } from '../store';

import {
  FeedbackUnreadNumberRequestAction,
  ProfileRequestAction,
  ProfileSuccessAction,
  ProfileUploadImageAvaAction,
  SignOutRequestAction,
  SignOutSuccessAction,
  UpdatePublishPhoneNumberAction,
  VerifyFaceBookRequestAction,
  VerifyPhoneNumberRequestAction,
} from './actions';
import { initState } from './reducer';
import { didVerifyFacebookWatcher, didVerifyPhoneNumberWatcher, profileWatcher, signOutWatcher } from './watchers';

jest.mock('@/platform/storage/storage', () => require('@/testing/storage'));
jest.mock('@/services/socket/socketClient');
jest.mock('@/platform/socialSignIn/facebookSignIn');
jest.mock('@/platform/fileUpload/fileUpload', () => require('@/platform/fileUpload/fileUpload.web'));

const PROFILE = '/private/profile';
const FEEDBACK = '/private/profile/getReddotStatus';
const PHONE = '/private/profile/verify-phone-number';
const FACEBOOK = '/private/profile/verify-facebook';
const LOGOUT = '/private/profile/logout';
const UPLOAD = '/private/image-upload';
const AVATAR = '/private/profile/update-avatar';

const lan = { ...initState.userProfile, id: 7, fullname: 'Lan', accountType: 'EMAIL' as const };
const ok = json(200, { responseCode: 200 });
const responses: Record<string, Answer> = {};

let server: Awaited<ReturnType<typeof startServer>>;

const calls = (path: string) => server.received.filter(call => call.path === path);
const bodies = (path: string) => calls(path).map(({ body }) => JSON.parse(body));
const authorization = () => restClient.defaults.headers.common.Authorization;

/** Holds the response until the returned function is called. */
function hold(path: string, respond: Answer) {
  let release = () => {};
  responses[path] = response => (release = () => respond(response));
  return () => release();
}

beforeAll(async () => {
  server = await startServer(responses);
  restClient.defaults.baseURL = server.url;
  restClient.defaults.timeout = 1000;
  globalThis.fetch = jest.fn(async () => ({ blob: async () => new Blob(['picture']) })) as jest.Mock;
  [profileWatcher, didVerifyFacebookWatcher, didVerifyPhoneNumberWatcher, signOutWatcher].forEach(watcher =>
    sagaMiddleware.run(runWatchers, watcher),
  );
});
afterAll(() => server.close());

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'error').mockImplementation();
  server.received.length = 0;
  Object.assign(responses, {
    [PROFILE]: json(200, { responseCode: 200, data: lan }),
    [FEEDBACK]: json(200, { responseCode: 200, data: { feedbackNumber: 3 } }),
    [PHONE]: ok,
    [FACEBOOK]: ok,
    [LOGOUT]: ok,
    [AVATAR]: ok,
  });
  store.dispatch(LoginSuccessAction({ token: 'of-lan' }));
  store.dispatch(ProfileSuccessAction(lan));
  restClient.defaults.headers.common.Authorization = 'of-lan';
  jest.clearAllMocks();
});

test('debounces profile requests', async () => {
  responses[PROFILE] = json(200, { responseCode: 200, data: { ...lan, fullname: 'Lan Anh' } });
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

test('an older profile does not undo a change that was made while it loaded', async () => {
  const respondOld = hold(PROFILE, json(200, { responseCode: 200, data: lan }));
  store.dispatch(ProfileRequestAction());
  await until(() => calls(PROFILE).length);
  store.dispatch(UpdatePublishPhoneNumberAction(true));
  const published: unknown[] = [];
  const stopWatching = store.subscribe(() => published.push(store.getState().MyProfile.userProfile.publishPhoneNumber));
  responses[PROFILE] = json(200, { responseCode: 200, data: { ...lan, publishPhoneNumber: true } });
  respondOld();
  await until(() => store.getState().MyProfile.loadingStatus === 'SUCCESS');
  stopWatching();
  expect(published).toEqual([true]);
  expect(calls(PROFILE)).toHaveLength(2);
});

test('only the last picked avatar reaches the profile, and a refused picture keeps the old one', async () => {
  const { dispatch, getState } = store;
  const uploaded = (uploadedUrlThumb: string) => json(200, { responseCode: 200, data: { uploadedUrlThumb } });
  const releaseFirst = hold(UPLOAD, uploaded('first.jpg'));
  dispatch(ProfileUploadImageAvaAction('blob:first'));
  await until(() => calls(UPLOAD).length);
  responses[UPLOAD] = uploaded('second.jpg');
  dispatch(ProfileUploadImageAvaAction('blob:second'));
  await until(() => getState().MyProfile.userProfile.avatar);
  releaseFirst();
  await pause(50);
  expect(bodies(AVATAR)).toEqual([{ avatarUrl: 'second.jpg' }]);
  expect(getState().MyProfile.userProfile).toEqual({ ...lan, avatar: 'second.jpg', verifyAvatar: true });

  for (const [respond, message] of [
    [json(200, { responseCode: 400, responseText: 'Ảnh không hợp lệ' }), 'Ảnh không hợp lệ'],
    [drop, 'Lỗi internet, vui lòng kiểm tra kết nối.'],
  ] as const) {
    responses[UPLOAD] = respond;
    dispatch(ProfileUploadImageAvaAction('blob:third'));
    await until(() => getState().MyProfile.uploadAvaStatus === 'FAILURE');
    expect(getState().MyProfile.error).toHaveProperty('message', message);
  }
  expect(calls(AVATAR)).toHaveLength(1);
});

test('ignores responses that arrive after sign-out', async () => {
  const releaseProfile = hold(PROFILE, json(200, { responseCode: 200, data: lan }));
  const releaseFeedback = hold(FEEDBACK, json(200, { responseCode: 200, data: { feedbackNumber: 3 } }));
  const refuseFacebook = hold(FACEBOOK, json(500, { responseCode: 500 }));
  const refusePhone = hold(PHONE, json(500, { responseCode: 500 }));
  store.dispatch(ProfileRequestAction());
  store.dispatch(FeedbackUnreadNumberRequestAction());
  store.dispatch(VerifyFaceBookRequestAction({ token: 'fb-of-lan' }));
  store.dispatch(VerifyPhoneNumberRequestAction({ phoneNumber: '+84912345678' }));
  await until(() => server.received.length === 4);

  store.dispatch(SignOutSuccessAction());
  [releaseProfile, releaseFeedback, refuseFacebook, refusePhone].forEach(respond => respond());
  await pause(50);

  expect(store.getState().MyProfile).toMatchObject({ userProfile: initState.userProfile, signoutStatus: 'SUCCESS' });
  expect(store.getState().MyProfile.feedbackUnread).toBeUndefined();
  expect([...disk, ...safe]).toEqual([]);
});

test('persists failed verifications, encrypting the token, and retries them once on the next launch', async () => {
  responses[FACEBOOK] = responses[PHONE] = drop;
  store.dispatch(VerifyFaceBookRequestAction({ token: 'fb-of-lan' }));
  store.dispatch(VerifyPhoneNumberRequestAction({ phoneNumber: '0912345678' }));
  await until(() => disk.size && safe.size);
  expect([...disk]).toEqual([['SYNC_VERIFY_PHONE', '0912345678']]);
  expect([...safe]).toEqual([['SYNC_VERIFY_FACEBOOK', 'fb-of-lan']]);

  server.received.length = 0;
  responses[FACEBOOK] = responses[PHONE] = ok;
  await Promise.all([replayVerifications(), replayVerifications()]);
  await until(() => !disk.size && !safe.size);
  expect(bodies(PHONE)).toEqual([{ phoneNumber: '+84912345678' }]);
  expect(bodies(FACEBOOK)).toEqual([{ token: 'fb-of-lan' }]);
  await until(() => calls(PROFILE).length);
});

test.each([
  ['no network', drop, 601],
  ['a server error', json(500, { responseCode: 500 }), 500],
  ['a refusal inside an HTTP success', json(200, { responseCode: 500 }), 400],
])('with %s the user stays signed in', async (_, respond, status) => {
  responses[LOGOUT] = respond;
  const before = store.getState();
  store.dispatch(SignOutRequestAction());
  await until(() => store.getState().MyProfile.signoutStatus === 'FAILURE');

  const { signoutStatus, signoutError, ...profile } = store.getState().MyProfile;
  expect([signoutStatus, signoutError]).toMatchObject(['FAILURE', { status }]);
  expect({ ...store.getState(), MyProfile: profile }).toMatchObject({
    AuthPersistent: { session: before.AuthPersistent.session, endingToken: undefined },
    MyProfile: { userProfile: lan },
  });
  expect(authorization()).toBe('of-lan');
  expect(disconnectSocket).not.toHaveBeenCalled();
});

test.each([
  ['he has signed in again', SessionRenewedAction({ token: 'new' })],
  ['another person has signed in', LoginSuccessAction({ token: 'new' })],
])('a sign-out whose response arrives after %s ends nothing', async (_, signedIn) => {
  const respond = hold(LOGOUT, json(401, { responseCode: 401 }));
  store.dispatch(SignOutRequestAction());
  await until(() => calls(LOGOUT).length);
  responses[LOGOUT] = ok;
  store.dispatch(signedIn);
  respond();
  await pause(50);
  expect(store.getState().AuthPersistent.session).toEqual({ token: 'new' });
  expect(store.getState().MyProfile.signoutStatus).toBeUndefined();
  expect(disconnectSocket).not.toHaveBeenCalled();

  // The next sign-in ends the former session, unless this one has.
  store.dispatch(LoginSuccessAction({ token: 'newer' }));
  await until(() => !store.getState().AuthPersistent.endingToken);
});

test.each([
  ['the backend has ended the session', ok],
  ['the session has already ended, as after a lost response', json(401, { responseCode: 401 })],
])('the user is signed out once %s', async (_, respond) => {
  responses[LOGOUT] = respond;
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
  expect(clearNotifications).toHaveBeenCalledTimes(1);
  expect(logOutOfFacebook).toHaveBeenCalledTimes(1);
  expect(store.getState().MyProfile.userProfile).toEqual(initState.userProfile);
});
