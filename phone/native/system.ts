import { randomUUID } from 'node:crypto';

import { Platform } from 'react-native';

import { appConfig } from '../harness/host';
import { emit, eventSource, fakeExpoModules, fakeNativeModules } from '../harness/nativeModules';

jest.unmock('react-native/Libraries/AppState/AppState');
jest.unmock('react-native/Libraries/Linking/Linking');

/** The buttons of the latest dialog, by their texts. */
let dialogButtons = new Map<string | undefined, (typed?: string) => void>();
let isInFront = true;

export const system = {
  /** The link that starts the app; set it before the launch. */
  initialLink: null as string | null,
  /** The system's dialogs so far, as "title: message". */
  dialogs: [] as string[],
  /** What the app has opened in a browser or another app, or has shared. */
  opened: [] as string[],
  hasLeftApp: false,
  /** The schemes that no app on the phone handles. */
  missingApps: ['intent'],

  /** Presses a button of the latest dialog, with the text typed into a prompt; throws while there is none. */
  answerDialog(text: string, typed?: string) {
    const answer = dialogButtons.get(text);
    if (!answer) {
      throw new Error(`No dialog has the button "${text}"`);
    }
    dialogButtons = new Map();
    answer(typed);
  },
  pressBack: () => emit('hardwareBackPress'),
  openLink: (url: string) => emit('url', { url }),
  setAppState(state: 'active' | 'background') {
    isInFront = state === 'active';
    emit('appStateDidChange', { app_state: state });
  },
};

interface Dialog {
  title?: string;
  message?: string;
}

function showDialog(
  { title, message }: Dialog,
  buttons: [text: string | undefined, onPress: (typed?: string) => void][],
) {
  system.dialogs.push(`${title}: ${message}`);
  dialogButtons = new Map(buttons);
}

const ANDROID_BUTTONS = { buttonPositive: -1, buttonNegative: -2, buttonNeutral: -3 };

const androidDialogs = {
  getConstants: () => ({ buttonClicked: 'buttonClicked', ...ANDROID_BUTTONS }),
  /** Replaces the open dialog, and does nothing in the background. */
  showAlert: (dialog: Record<string, string>, _onError: unknown, onAction: (action: string, key: number) => void) =>
    isInFront &&
    showDialog(
      dialog,
      Object.entries(ANDROID_BUTTONS).map(([name, key]) => [dialog[name], () => onAction('buttonClicked', key)]),
    ),
};

const iosDialogs = {
  /** Covers the open dialog. */
  alertWithArgs(
    dialog: Dialog & { buttons: Record<number, string>[] },
    onAnswer: (index: number, typed?: string) => void,
  ) {
    const covered = dialogButtons;
    const answer = (index: number) => (typed?: string) => {
      dialogButtons = covered;
      onAnswer(index, typed);
    };
    showDialog(
      dialog,
      dialog.buttons.map((button, index) => [button[index], answer(index)]),
    );
  },
};

const open = async (target: string) => void system.opened.push(target);

const schemeOf = (url: string) => url.split(':')[0]!.toLowerCase();
const hasAppFor = (url: string) => !system.missingApps.includes(schemeOf(url));
const declaredSchemes: string[] = JSON.parse(appConfig).ios.infoPlist.LSApplicationQueriesSchemes;

const linking = {
  ...eventSource,
  getInitialURL: async () => system.initialLink,
  /** Tells nothing about a scheme that the build doesn't declare. */
  async canOpenURL(url: string) {
    const isDeclared = ['http', 'https', 'market', ...declaredSchemes].includes(schemeOf(url));
    if (!isDeclared && Platform.OS === 'ios') {
      throw new Error(`Unable to open URL: ${url}`);
    }
    return isDeclared && hasAppFor(url);
  },
  openURL: async (url: string) =>
    hasAppFor(url) ? open(url) : Promise.reject(new Error(`Unable to open URL: ${url}`)),
  openSettings: () => open('settings'),
};

fakeNativeModules({
  AppState: { ...eventSource, getConstants: () => ({ initialAppState: 'active' }), getCurrentAppState() {} },
  DeviceEventManager: { invokeDefaultBackPressHandler: () => (system.hasLeftApp = true) },
  AlertManager: iosDialogs,
  DialogManagerAndroid: androidDialogs,
  LinkingManager: linking,
  IntentAndroid: linking,
  ShareModule: { share: ({ message }: { message: string }) => open(message).then(() => ({ action: 'sharedAction' })) },
  ActionSheetManager: {
    showShareActionSheetWithOptions: ({ message }: { message: string }, _onError: unknown, done: (ok: true) => void) =>
      open(message).then(() => done(true)),
  },
});

fakeExpoModules({
  ExponentConstants: { manifest: appConfig, executionEnvironment: 'bare' },
  ExpoUpdates: null,
  ExpoGo: null,
  ExpoClipboard: { setStringAsync: async () => true },
  ExpoDevice: { brand: 'Test', getMaxMemoryAsync: async () => 2 ** 28 },
  ExpoApplication: {
    applicationId: 'com.morvani.app',
    nativeApplicationVersion: '1.0.0',
    nativeBuildVersion: '1',
    androidId: 'a1',
  },
  ExpoCrypto: { randomUUID },
  ExpoWebBrowser: {
    getCustomTabsSupportingBrowsersAsync: async () => ({ browserPackages: ['browser'] }),
    openBrowserAsync: (url: string) => open(url).then(() => ({ type: 'opened' })),
    dismissBrowser: () => Promise.reject(new Error('No web browser is open')),
  },
});
