/*
 * Checks how an expired session is renewed for guests and members, and what becomes of the
 * requests that were refused meanwhile. A test stores the token 'old', which the fake backend
 * refuses, and sets `sessions.new` to decide whose account the next token opens. It then looks at
 * the tokens that requests carried and at how they ended: repeated, failed with 401 or still
 * pending.
 */
import { render, screen } from '@testing-library/react-native';

import { ShowError } from '@/components/CommonComponents';
import { TextLink } from '@/components/text/TextLink';
import { useRequest } from '@/hooks/requests/useRequest';
import { ApiError } from '@/models/ApiError';
import type { SocialLoginRequest } from '@/models/SocialLoginRequest';
import type { UserProfile } from '@/models/UserProfile';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { followInteractApi } from '@/services/follow/followApis';
import { followInteractService } from '@/services/follow/followServices';
import { uploadPhoto } from '@/services/imageUpload/imageUpload';
import { getUserProfileApi, getUserStatusApi } from '@/services/profile/profileApis';
import { getUserStatusService } from '@/services/profile/profileServices';
import { resumeRenewal } from '@/services/sessionRenewal';
import { getGuestAccountApi, tolvoSignInApi } from '@/services/signIn/accountApis';
import { tolvoSignInService } from '@/services/signIn/accountServices';
import { loginSocialApi, updateFcmTokenApi } from '@/services/signIn/signInApis';
import { loginSocialService } from '@/services/signIn/signInServices';
import { syncRequestHeaders } from '@/state/core/requestHeaders';
import {
  alertButtons,
  backend,
  getState,
  lastAlert,
  perform,
  press,
  pressAlertButton,
  Providers,
  setState,
  startWatchers,
  storedPhoto,
  typeText,
  wait,
} from '@/testing';
import { alertFailure } from '@/utils/functional/alerts';

import { SessionLayer } from './SessionLayer';

// Uploads don't pass through the fake backend, so they are mocked separately. Jest hoists these
// calls above the imports, so the services get the mocks.
jest.mock('@/platform/fileUpload/fileUpload');
jest.mock('@/services/signIn/installationId', () => ({ getInstallationId: async () => 'this phone' }));

const EXPIRED = 'Phiên đăng nhập đã hết hạn.';
/**
 * The ids tell people apart: a test that changes just the id to 9 means another account.
 */
const guest = { id: 7, accountType: 'GUEST' } as UserProfile;
const member = { id: 8, accountType: 'EMAIL', email: 'vy@morvani.test' } as UserProfile;

const draft = { name: 'Ghế mây' };
const facebookUser: SocialLoginRequest = {
  socialToken: 'of Facebook',
  socialUserId: '1',
  deviceType: 'ios',
  socialAvatar: '',
  socialEmail: '',
  loginSocialType: 'fb',
};

/** The valid sessions. */
let sessions: Record<string, UserProfile>;

/** Starts with the expired session of this person. */
function start(userProfile: UserProfile, content?: React.ReactNode) {
  setState({ AuthPersistent: { session: { token: 'old' }, fcmToken: 'push' }, MyProfile: { userProfile } });
  // Jest loads a module once per test file, so a sign-in put off in one test could otherwise still
  // count in the next.
  resumeRenewal();
  render(
    <>
      {content}
      <SessionLayer />
    </>,
    { wrapper: Providers },
  );
}

/** Sends a request; the result tells how it has ended so far. */
function send(request: () => Promise<unknown>) {
  // The caller gets this object at once and reads it later, since awaiting the request would block
  // the test while it waits for a sign-in.
  const result: { value: unknown } = { value: 'pending' };
  request().then(
    () => (result.value = 'done'),
    (error: ApiError) => (result.value = error.status),
  );
  return result;
}

/**
 * Tokens in the order of the calls: ['old', 'new'] means refused once, then repeated with the new
 * session.
 */
const tokensOf = (api: Parameters<typeof backend.calls>[0]) => backend.calls(api).map(({ token }) => token);

/**
 * Fills in the password alone, so the email must already be in the form.
 */
async function signInAgain(password = 'morvani123') {
  typeText('Mật khẩu', password);
  await press('Đăng nhập');
}

beforeAll(syncRequestHeaders);
beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  sessions = {};
  // The handler looks at `sessions` on each call, so a test can make a token valid, or give it to
  // someone else, halfway through. For a valid token the answer is its profile, which shows who
  // has signed in.
  backend.onAny(({ path, token = '' }) =>
    path.startsWith('/private/') && !sessions[token] ? new ApiError(401, EXPIRED) : { data: sessions[token] },
  );
  // Guest renewal and sign-in both hand out 'new', but private requests refuse it until a test
  // sets `sessions.new`.
  backend.on(getGuestAccountApi, () => ({ data: { token: 'new' } }));
  backend.on(tolvoSignInApi, { data: { token: 'new', status: { locales: [] } } });
});
afterEach(() => jest.restoreAllMocks());

test("a guest's requests go on unnoticed, with one new token for all", async () => {
  startWatchers();
  start(guest);
  sessions.new = guest;
  // Both requests are refused while the renewal is under way; the single guest call expected below
  // shows that they share it.
  const requests = [send(getUserStatusService), send(() => followInteractService(3))];
  await wait(100);

  expect(requests).toEqual([{ value: 'done' }, { value: 'done' }]);
  expect(backend.calls(getGuestAccountApi).map(({ body }) => body)).toEqual([{ deviceId: 'this phone' }]);
  expect(tokensOf(followInteractApi)).toEqual(['old', 'new']);
  expect(tokensOf(updateFcmTokenApi)).toEqual(['new']);
  expect(getState().AuthPersistent.session).toEqual({ token: 'new' });
  expect(screen.queryByRole('button')).toBeNull();
});

test('a guest whose installation belongs to another account is asked first', async () => {
  start(guest);
  // The renewed token opens account 9 instead of 7, so repeating the request would act for someone
  // else.
  sessions.new = { ...guest, id: 9 };
  const request = send(getUserStatusService);
  await wait(100);
  expect(request.value).toBe('pending');
  expect(getState().AuthPersistent.session).toEqual({ token: 'old' });

  await press('Tiếp tục với tài khoản mới');
  // Accepting the new account ends the old request with 401 instead of sending it again.
  expect(request.value).toBe(401);
  expect(getState().AuthPersistent.session).toEqual({ token: 'new' });
  expect(getState().MyProfile.userProfile.id).toBe(9);
});

test.each([
  [tolvoSignInApi, () => tolvoSignInService({ email: 'vy@morvani.test', password: 'morvani123', guestId: 7 })],
  [loginSocialApi('fb'), () => loginSocialService(facebookUser, 7)],
])('a guest renews his session before he signs in, so that his items follow him: %p', async (api, signIn) => {
  start(guest);
  sessions.new = guest;
  send(signIn);
  await wait(100);
  // No 'old' here, unlike in the other tests: the sign-in waits for the renewal rather than being
  // refused first.
  expect(tokensOf(api)).toEqual(['new']);
});

test('a member signs in again, and his requests and uploads go on as the same person', async () => {
  // A refused upload resolves with status 401 instead of rejecting, so this covers a second way in
  // which an expired session shows.
  jest
    .mocked(uploadFiles)
    .mockImplementation(async (_, __, headers) =>
      headers?.Authorization === 'new' ? storedPhoto('a.jpg') : { status: 401, data: '{}' },
    );
  start(member);
  sessions.new = member;
  const requests = [send(() => followInteractService(3)), send(() => uploadPhoto('a'))];
  await wait(100);
  // The email comes from the stored profile, which is why `signInAgain` needs to type only the
  // password.
  expect(screen.getByLabelText('Email hoặc số điện thoại')).toHaveProp('value', 'vy@morvani.test');

  await signInAgain();
  expect(requests).toEqual([{ value: 'done' }, { value: 'done' }]);
  expect(tokensOf(followInteractApi)).toEqual(['old', 'new']);
  expect(screen.queryByText(EXPIRED)).toBeNull();
});

test('nothing is stored until it is known who has signed in', async () => {
  start(member);
  // The sign-in succeeds but the profile can't be fetched, so it is unknown whether 'new' belongs
  // to the same member. The old token stays and the request waits until the form is closed.
  backend.on(getUserProfileApi, new ApiError(601));
  const request = send(getUserStatusService);
  await wait(100);
  await signInAgain();
  expect(getState().AuthPersistent.session).toEqual({ token: 'old' });
  expect(request.value).toBe('pending');

  await press('Đóng');
  expect(request.value).toBe(401);
});

test("a member's requests are never repeated as another one", async () => {
  start(member);
  // The email in this profile is still the member's; the id alone makes it another account.
  sessions.new = { ...member, id: 9 };
  const request = send(() => followInteractService(3));
  await wait(100);
  typeText('Email hoặc số điện thoại', 'minh@morvani.test');
  await signInAgain();

  expect(backend.lastCall(tolvoSignInApi).body).toMatchObject({ email: 'minh@morvani.test' });
  expect(request.value).toBe(401);
  expect(tokensOf(followInteractApi)).toEqual(['old']);
  expect(getState().MyProfile.userProfile.id).toBe(9);
});

/**
 * A request marked as a draft holds text that the user would lose; the alert below is expected to
 * name it.
 */
function CommentButton() {
  const { send } = useRequest(followInteractService, { name: 'Gửi bình luận', isDraft: true });
  return <TextLink onPress={() => send(3)}>Gửi</TextLink>;
}

test('whoever signs in to another account is told of a comment that waits for the sign-in', async () => {
  start(member, <CommentButton />);
  sessions.new = { ...member, id: 9 };
  await press('Gửi');
  await signInAgain();
  expect(lastAlert()![1]).toMatch(/Sẽ bị xoá khỏi máy này: bình luận/);

  // Declining keeps the comment waiting. The same token is then given back to member 8, and the
  // second sign-in sends the comment.
  await pressAlertButton('Không');
  sessions.new = member;
  await signInAgain();
  expect(tokensOf(followInteractApi)).toEqual(['old', 'new']);
});

test('the same person is known again after a crash, which has discarded his profile', async () => {
  start({} as UserProfile);
  // The profile is empty, so the stored `userId` 8 is what the new profile can be compared with.
  // The email has to be typed for the same reason.
  setState({ AuthPersistent: { session: { token: 'old' }, userId: 8 }, postProduct: { infoDescriptionPost: draft } });
  sessions.new = member;
  const request = send(getUserStatusService);
  await wait(100);
  typeText('Email hoặc số điện thoại', 'vy@morvani.test');
  await signInAgain();
  expect(request.value).toBe('done');
  expect(getState().postProduct.infoDescriptionPost).toEqual(draft);
});

test('once put off, the sign-in opens again for a write, the error view and an alert', async () => {
  // `void` drops the result, so the view gets no promise to wait for.
  const reload = jest.fn(() => void send(getUserStatusService));
  start(member, <ShowError error={new ApiError(401)} buttonText="Tải lại" onPress={reload} />);
  const isAsking = () => !!screen.queryByLabelText('Mật khẩu');
  const postpone = async () => {
    expect(isAsking()).toBe(true);
    await press('Đóng');
    expect(isAsking()).toBe(false);
  };

  const request = send(getUserStatusService);
  await wait(100);
  await postpone();
  expect(request.value).toBe(401);
  // A read that fails after the form was put off doesn't open it again, whereas the write below
  // does.
  send(getUserStatusService);
  await wait(100);
  expect(isAsking()).toBe(false);

  send(() => followInteractService(3));
  await wait(100);
  await postpone();

  await perform(() => alertFailure(new ApiError(401, EXPIRED)));
  expect(alertButtons()).toEqual(['Đóng', 'Đăng nhập lại']);
  await pressAlertButton('Đăng nhập lại');
  await wait(100);
  await postpone();

  // For a 401 the error view offers the sign-in here, although it was given the text 'Tải lại'.
  await press('Đăng nhập lại');
  sessions.new = member;
  // Forgets earlier calls but keeps the implementation, so the count covers just the reload that
  // follows the sign-in.
  reload.mockClear();
  await signInAgain();
  expect(reload).toHaveBeenCalledTimes(1);
});

test('a new session that is refused too can only be left, which says what it erases', async () => {
  start(guest);
  sessions.new = guest;
  // This handler refuses whatever the token, even though `sessions.new` is valid. The two calls
  // expected below show that the renewal isn't tried in a loop.
  backend.on(getUserStatusApi, new ApiError(401));
  const request = send(getUserStatusService);
  await wait(100);
  expect(screen.getByText(/bài đăng đang soạn, tin nhắn chưa gửi/i)).toBeOnTheScreen();
  expect(tokensOf(getUserStatusApi)).toEqual(['old', 'new']);

  await press('Xoá và bắt đầu lại');
  // Leaving is only requested at this point; the refused request stays open until the form is
  // closed, and then fails with 401.
  expect(getState().MyProfile.signoutStatus).toBe('REQUEST');
  await press('Đóng');
  expect(request.value).toBe(401);
});
