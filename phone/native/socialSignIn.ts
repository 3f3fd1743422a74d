import { Platform } from 'react-native';

import { hasAccounts } from '../harness/host';
import { eventSource, fakeExpoModules, fakeNativeModules } from '../harness/nativeModules';
import { reportProblem } from '../harness/problems';

/** Who is signed in at Facebook, Google and Apple on this phone. */
export const socialUser = { id: 'social-1', token: 'social-token', name: 'Lan', email: 'lan@morvani.example' };

const { id, token, name, email } = socialUser;

/** Without an account these SDKs crash or fail in native code, where the app can't catch it. */
const needingAccount = (service: string, module: object) =>
  new Proxy(module, {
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
    logInWithPermissions: async () => ({ isCancelled: false }),
    logOut() {},
  },
  FBAccessToken: {
    ...eventSource,
    getCurrentAccessToken: (done: (result: object) => void) => done({ accessToken: token, userID: id }),
  },
  FBProfile: {
    getCurrentProfile(done: (result: object) => void) {
      if (Platform.OS === 'android') {
        reportProblem('Facebook answers twice if the profile takes over 30 seconds, which closes the app');
      }
      done({ userID: id, name });
    },
  },
  FBGraphRequest: {
    start: (_requests: unknown, _timeout: number, done: (error: null, result: object, answers: object) => void) =>
      done(null, {}, { 0: [null, { id, name }] }),
  },
  FBShareDialog: { canShow: async () => true, show: async () => ({ isCancelled: false }) },
};

fakeNativeModules({
  ...Object.fromEntries(Object.entries(facebook).map(([key, module]) => [key, needingAccount('Facebook', module)])),
  RNGoogleSignin: needingAccount('Google sign-in', {
    getConstants: () => ({}),
    configure: async () => {},
    playServicesAvailable: async () => true,
    hasPreviousSignIn: () => true,
    signOut: async () => null,
    signIn: async () => ({ idToken: token, user: { id, name, email } }),
  }),
});

fakeExpoModules({
  ExpoAppleAuthentication: {
    ...eventSource,
    isAvailableAsync: async () => Platform.OS === 'ios',
    requestAsync: async () => ({ identityToken: token, authorizationCode: 'code', user: id, email }),
  },
});
