/*
 * Presses the real sign-in buttons on a rendered screen, with the provider SDK wrappers and the
 * backend services mocked, and checks the requests, alerts, toasts and stored session that result.
 * The first table covers what each provider sends, the second the attempts that must stop before
 * the backend is called. The last group covers what follows an accepted login, including a user
 * who leaves the screen before the reply.
 */
import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { signInWithApple } from '@/platform/socialSignIn/appleSignIn';
import { getFacebookProfile, getFacebookToken, logInWithFacebook } from '@/platform/socialSignIn/facebookSignIn';
import { signInWithGoogle } from '@/platform/socialSignIn/googleSignIn';
import { SignInUnavailable } from '@/platform/socialSignIn/SignInUnavailable';
import type { FacebookProfile } from '@/platform/socialSignIn/types';
import { getUserProfileService, getUserStatusService } from '@/services/profile/profileServices';
import { loginSocialService } from '@/services/signIn/signInServices';
import { SetUnsentAction } from '@/state/Writes/actions';
import {
  alerts,
  delayed,
  dispatch,
  getState,
  goBack,
  press,
  pressAlertButton,
  renderScreen,
  toasts,
  wait,
} from '@/testing';

import { AuthStackProvider } from '../AuthStackContext';

import { SocialSignInButtons } from './SocialSignInButtons';

// Replaces the native button with the web one. The factory calls `require` because Jest hoists
// mocks above the imports.
jest.mock('@/platform/socialSignIn/AppleButton', () => require('@/platform/socialSignIn/AppleButton.web'));
jest.mock('@/platform/socialSignIn/appleSignIn');
jest.mock('@/platform/socialSignIn/facebookSignIn');
jest.mock('@/platform/socialSignIn/googleSignIn');
jest.mock('@/services/profile/profileServices');
jest.mock('@/services/signIn/signInServices');

type Service = 'Apple' | 'Facebook' | 'Google';

const FAILED = 'Xảy ra lỗi khi đăng nhập. Vui lòng thử lại';
/**
 * One unbroken run of more than 40 characters that `asJson` redacts, dots included, so all of it
 * shrinks to a single "…".
 */
const TOKEN = 'eyJhbGciOiJSUzI1NiJ9.eyJzdWIiOiIxMTAxNjkifQ.c2ln';

const setSocialIdLinked = jest.fn();
const callbackResult = jest.fn();

/**
 * The default wait outlasts the six seconds or so of polling for a Facebook profile. Tests in
 * which the user leaves pass a shorter one, to stop while the backend's reply is still due.
 */
async function signInWith(service: Service, accountType: UserProfile['accountType'] = 'GUEST', waitMs = 10_000) {
  await renderScreen(
    <AuthStackProvider value={{ setSocialIdLinked, callbackResult }}>
      <SocialSignInButtons />
    </AuthStackProvider>,
    { state: { MyProfile: { userProfile: { id: 7, accountType } as UserProfile } } },
  );
  await press(`Đăng nhập bằng ${service}`, { waitMs });
}

const apple = (fullName: object | null, email: string | null = null) =>
  jest.mocked(signInWithApple).mockResolvedValue({ identityToken: null, user: 'a1', email, fullName });
/**
 * Each profile answers one poll, in the order given. Once they run out, the reset mock returns
 * undefined, which counts as not loaded, so a call without arguments simulates a profile that
 * never arrives.
 */
const facebook = (...profiles: (FacebookProfile | null)[]) => {
  jest.mocked(logInWithFacebook).mockResolvedValue(true);
  jest.mocked(getFacebookToken).mockResolvedValue({ accessToken: 'proof', userID: 'f1' });
  profiles.forEach(profile => jest.mocked(getFacebookProfile).mockResolvedValueOnce(profile));
};
const google = (name: string | null) =>
  jest.mocked(signInWithGoogle).mockResolvedValue({
    idToken: 'proof',
    user: { id: 'g1', name, email: 'lan@example.com', photo: 'http://photos.test/lan' },
  });
const shown = () => alerts().map(([title, message]) => `${title}: ${message}`);

// The reset also removes queued one-time results, so profiles left over from one test can't reach
// the next. By default the backend refuses, which lets the first table inspect the request without
// completing a sign-in.
beforeEach(() => {
  jest.resetAllMocks();
  jest.mocked(loginSocialService).mockRejectedValue(new ApiError(400, 'Tài khoản bị khoá'));
});

// Each row lists the fields that matter for its case. In the longer Facebook row the first poll
// finds nothing and the second finds somebody else's profile; both are skipped and the third, with
// the token's user ID 'f1', is sent.
test.each<[Service, () => void, object]>([
  [
    'Apple',
    () => apple({ givenName: 'Anh', middleName: null, familyName: 'Trần' }, 'lan@example.com'),
    { socialToken: '', socialUserId: 'a1', socialFullname: 'Trần Anh', socialEmail: 'lan@example.com' },
  ],
  [
    'Apple',
    () => apple(null),
    { socialAvatar: '', socialFullname: undefined, socialEmail: '', loginSocialType: 'apple' },
  ],
  [
    'Facebook',
    () => facebook(null, { userID: 'somebody before' }, { userID: 'f1', firstName: 'Lan', imageURL: 'http://p.test' }),
    {
      socialToken: 'proof',
      socialUserId: 'f1',
      socialAvatar: 'http://p.test',
      socialFullname: 'Lan',
      socialEmail: '',
      loginSocialType: 'fb',
    },
  ],
  ['Facebook', () => facebook({ userID: 'f1' }), { socialAvatar: '', socialFullname: '' }],
  [
    'Google',
    () => google(null),
    {
      socialToken: 'proof',
      socialUserId: 'g1',
      socialAvatar: 'http://photos.test/lan',
      socialFullname: '',
      socialEmail: 'lan@example.com',
      loginSocialType: 'gg',
    },
  ],
])('sends the %s credentials to the backend and shows its error', async (service, arrange, request) => {
  arrange();
  await signInWith(service);
  // 7 is the ID of the guest's profile in the initial state; the backend gets it as a separate
  // argument, not within the request.
  expect(loginSocialService).toHaveBeenCalledWith(expect.objectContaining({ ...request, deviceType: 'ios' }), 7);
  // Called although the backend refuses, because the ID is handed over before the login request is
  // sent.
  expect(setSocialIdLinked).toHaveBeenCalledTimes(1);
  expect(shown()).toEqual(['Lỗi: Tài khoản bị khoá']);
});

const failure = (code: string, message = '') => Object.assign(new Error(message), { code });

// An empty last column means that no alert may appear, as when the user refuses. The unconfigured
// Google case keeps its own text because `rethrowAs` passes `SignInUnavailable` on unchanged.
test.each<[Service, string, () => void, string]>([
  ['Apple', 'refused or failed', () => jest.mocked(signInWithApple).mockRejectedValue(failure('1001')), FAILED],
  ['Facebook', 'refused', () => jest.mocked(logInWithFacebook).mockResolvedValue(false), ''],
  [
    'Facebook',
    'failing',
    () => jest.mocked(logInWithFacebook).mockRejectedValue(failure('E1', `Bad token ${TOKEN}`)),
    `${FAILED}:{"code":"E1","message":"Bad token …"}`,
  ],
  [
    'Facebook',
    'without a token',
    () => {
      jest.mocked(logInWithFacebook).mockResolvedValue(true);
      // The user has agreed but there is no token, which ends as quietly as a refusal.
      jest.mocked(getFacebookToken).mockResolvedValue(null);
    },
    '',
  ],
  ['Facebook', 'whose profile never loads', facebook, 'Xảy ra lỗi lấy dữ liệu Facebook. Vui lòng thử lại'],
  ['Facebook', 'with no user ID in the profile', () => facebook({}), 'Xảy ra lỗi dữ liệu Facebook. Vui lòng thử lại'],
  ['Google', 'refused', () => jest.mocked(signInWithGoogle).mockResolvedValue(null), ''],
  [
    'Google',
    'running already',
    () => jest.mocked(signInWithGoogle).mockRejectedValue(failure('ASYNC_OP_IN_PROGRESS')),
    `${FAILED} 96`,
  ],
  [
    'Google',
    'without Play Services',
    () => jest.mocked(signInWithGoogle).mockRejectedValue(failure('PLAY_SERVICES_NOT_AVAILABLE')),
    `${FAILED} 101`,
  ],
  [
    'Google',
    'failing',
    () => jest.mocked(signInWithGoogle).mockRejectedValue(failure('10', 'DEVELOPER_ERROR')),
    `${FAILED} 105{"code":"10","message":"DEVELOPER_ERROR"}`,
  ],
  [
    'Google',
    'not configured in this build',
    () => jest.mocked(signInWithGoogle).mockRejectedValue(SignInUnavailable.notConfigured('Google')),
    'Ứng dụng chưa hỗ trợ đăng nhập bằng Google.',
  ],
])('%s %s does not sign in', async (service, _, arrange, message) => {
  arrange();
  await signInWith(service);
  expect(loginSocialService).not.toHaveBeenCalled();
  expect(shown()).toEqual(message ? [`Lỗi: ${message}`] : []);
});

describe('after the backend accepts the credentials', () => {
  // `more` stands for fields the app doesn't know, to show that the response is stored whole.
  const session = { token: 'new', more: 1 };
  const stored = () => getState().AuthPersistent.session;

  // Runs after the outer `beforeEach` and so overrides its refusal. The profile request fails by
  // default, since a sign-in has to succeed without it.
  beforeEach(() => {
    google('Lan');
    jest.mocked(loginSocialService).mockResolvedValue({ responseCode: 200, data: session });
    jest.mocked(getUserStatusService).mockResolvedValue({ responseCode: 200, data: { locales: [] } });
    jest.mocked(getUserProfileService).mockRejectedValue(new ApiError(500));
  });

  // The status error's own text, "Máy chủ", must not be shown: the general message replaces it.
  test.each([
    ['the response has no token', () => jest.mocked(loginSocialService).mockResolvedValue({ responseCode: 200 })],
    ['the status fails', () => jest.mocked(getUserStatusService).mockRejectedValue(new ApiError(500, 'Máy chủ'))],
  ])('nothing is stored when %s', async (_, fail) => {
    const before = stored();
    fail();
    await signInWith('Google');
    expect(shown()).toEqual([`Lỗi: ${FAILED}`]);
    // `toBe` compares identity, so even an equal copy of the old session would fail.
    expect(stored()).toBe(before);
  });

  // The unsent draft is what makes the app ask. Declining leaves Google unopened, and the second
  // press asks afresh, hence two alerts for two attempts.
  test('a guest who would lose a comment is asked once, before the page of the provider opens', async () => {
    dispatch(SetUnsentAction({ form: 'comment/3', drafts: [{ text: 'Còn không?' }] }));
    await signInWith('Google');
    await pressAlertButton('Không');
    expect(signInWithGoogle).not.toHaveBeenCalled();

    await press('Đăng nhập bằng Google');
    await pressAlertButton('Có');
    expect([stored(), alerts().length]).toEqual([session, 2]);
  });

  // After 1000 ms Google has answered but the backend, which takes 3000 ms, has not. The user goes
  // back then, and the last wait runs past the reply. Only the guest may end up with the new
  // session.
  test.each([
    ['GUEST', 'is signed in, since his items have moved', session, ['Đăng nhập thành công']],
    ['EMAIL', 'keeps his account', undefined, []],
  ] as const)('whoever leaves meanwhile as %s %s', async (accountType, _, expected, messages) => {
    jest.mocked(loginSocialService).mockReturnValue(delayed(3000, { responseCode: 200, data: session }));
    jest.mocked(getUserProfileService).mockResolvedValue({ responseCode: 200, data: { id: 9 } as UserProfile });
    await signInWith('Google', accountType, 1000);
    await goBack();
    await wait(3000);
    expect([stored(), toasts()]).toEqual([expected, messages]);
    // Nobody is left on the screen to receive the result.
    expect(callbackResult).not.toHaveBeenCalled();
  });

  // The single alert is the consent given before Google opened; the reply that arrives after he
  // has left must not bring a second.
  test('a guest who leaves after he has agreed is not asked again, because his items have moved', async () => {
    jest.mocked(loginSocialService).mockReturnValue(delayed(3000, { responseCode: 200, data: session }));
    dispatch(SetUnsentAction({ form: 'comment/3', drafts: [{ text: 'Còn không?' }] }));
    await signInWith('Google', 'GUEST', 1000);
    await pressAlertButton('Có');
    await goBack();
    await wait(4000);
    expect([alerts().length, stored(), toasts()]).toEqual([1, session, ['Đăng nhập thành công']]);
  });

  test('stores the whole response as the session, even if the profile fails to load', async () => {
    await signInWith('Google');
    // The new token is passed explicitly, because the session is not in the store yet when the
    // status is requested.
    expect(getUserStatusService).toHaveBeenCalledWith(undefined, 'new');
    expect(shown()).toEqual([]);
    expect(getState().AuthPersistent).toMatchObject({ session, loginType: 'username/password' });
  });
});
