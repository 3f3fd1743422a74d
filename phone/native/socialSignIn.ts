/*
 * Plays the native sides of Facebook, Google and Apple sign-in for one fixed user. Each sign-in
 * goes through `openPage`, which on iOS first waits until nothing covers the window and then asks
 * `providerPage.visit` whether the user consents. A refusal comes back in the SDK's own way:
 * Facebook resolves with a flag, Google and Apple reject with a code. The Facebook and Google
 * modules are wrapped, so that using them in a build without accounts is reported.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';

import { hasAccounts } from '../harness/host';
import { eventSource, fakeExpoModules, fakeNativeModules } from '../harness/nativeModules';
import { reportProblem } from '../harness/problems';

/** Who is signed in at Facebook, Google and Apple on this phone. */
export const socialUser = { id: 'social-1', token: 'social-token', name: 'Lan', email: 'lan@morvani.example' };

/**
 * `visit` is looked up at each sign-in, so a test can replace it at any time to refuse.
 */
export const providerPage = {
  /** What the user does on the page; resolves to whether he consents. */
  visit: async () => true,
};

/**
 * Google's module both announces this code as a constant and throws it, so the app can compare the
 * two.
 */
const CANCELLED = '12501';
/** Longer than a toast, which lies there too. */
const PAGE_TIMEOUT_MS = 5000;

/** Whether something lies on the window itself, above whatever iOS presents. */
const isWindowCovered = () =>
  screen.UNSAFE_root.findAll(({ type }) => String(type) === 'RNSFullWindowOverlay').some(
    ({ props, children }) =>
      props.accessibilityContainerViewIsModal ||
      children.some(child => typeof child !== 'string' && StyleSheet.flatten(child.props.style)?.display !== 'none'),
  );

/**
 * The check is repeated until it passes: an overlay that leaves after 3 seconds is fine, one that
 * still lies there after 5 is reported. Android goes straight to the page.
 */
async function openPage(): Promise<boolean> {
  if (Platform.OS === 'ios') {
    const check = () => expect(isWindowCovered()).toBe(false);
    await waitFor(check, { timeout: PAGE_TIMEOUT_MS }).catch(() =>
      reportProblem("A provider's page opened under the app's own"),
    );
  }
  return providerPage.visit();
}

/** Without an account these SDKs crash or fail in native code, where the app can't catch it. */
const needingAccount = (service: string, module: object) =>
  new Proxy(module, {
    // Runs when a property is read, before any call, so even looking up a method counts as use.
    get(target, key) {
      if (!hasAccounts) {
        reportProblem(`${service} was used in a build without its account: ${String(key)}`);
      }
      return Reflect.get(target, key);
    },
  });

const facebook = {
  FBSettings: { initializeSDK() {} },
  FBLoginManager: {
    setLoginBehavior() {},
    logInWithPermissions: async () => ({ isCancelled: !(await openPage()) }),
    logOut() {},
  },
  FBAccessToken: {
    ...eventSource,
    getCurrentAccessToken: (done: (result: object) => void) =>
      done({ accessToken: socialUser.token, userID: socialUser.id }),
  },
  FBProfile: {
    getCurrentProfile(done: (result: object) => void) {
      // Doesn't measure time: any request for the profile on Android is reported.
      if (Platform.OS === 'android') {
        reportProblem('Facebook answers twice if the profile takes over 30 seconds, which closes the app');
      }
      done({ userID: socialUser.id, name: socialUser.name });
    },
  },
  FBGraphRequest: {
    // Answers are keyed by the position of their request in the batch, each as a pair of error and
    // result. Only the first request gets one.
    start: (_requests: unknown, _timeout: number, done: (error: null, result: object, answers: object) => void) =>
      done(null, {}, { 0: [null, { id: socialUser.id, name: socialUser.name }] }),
  },
  FBShareDialog: { canShow: async () => true, show: async () => ({ isCancelled: false }) },
};

fakeNativeModules({
  ...Object.fromEntries(Object.entries(facebook).map(([key, module]) => [key, needingAccount('Facebook', module)])),
  RNGoogleSignin: needingAccount('Google sign-in', {
    getConstants: () => ({ SIGN_IN_CANCELLED: CANCELLED }),
    configure: async () => {},
    playServicesAvailable: async () => true,
    hasPreviousSignIn: () => true,
    signOut: async () => null,
    async signIn() {
      if (!(await openPage())) {
        throw Object.assign(new Error('Cancelled'), { code: CANCELLED });
      }
      // Keeps the token out of `user`, which is left with id, name and email.
      const { token, ...user } = socialUser;
      return { idToken: token, user };
    },
  }),
});

fakeExpoModules({
  ExpoAppleAuthentication: {
    ...eventSource,
    isAvailableAsync: async () => Platform.OS === 'ios',
    async requestAsync() {
      if (!(await openPage())) {
        throw Object.assign(new Error('Cancelled'), { code: 'ERR_REQUEST_CANCELED' });
      }
      // Unlike Google's answer, this one has no name, so the app must cope without it.
      const { token, id, email } = socialUser;
      return { identityToken: token, authorizationCode: 'code', user: id, email };
    },
  },
});
