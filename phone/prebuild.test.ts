/*
 * Runs Expo's prebuild in two temporary folders, one configured without accounts and one with all
 * of them, and checks the native projects that it writes. Both are generated once, before the
 * tests, which then share them. Only the last test changes its project, by running prebuild on
 * `bare` again. What must hold for both goes through `describe.each`; the tests after it check one
 * configuration each.
 */
import { execFile } from 'node:child_process';
import {
  cpSync,
  existsSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  rmSync,
  symlinkSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { promisify } from 'node:util';

import plist from '@expo/plist';
import expectedVersions from 'expo/bundledNativeModules.json';
import { satisfies } from 'semver';

import { dependencies, devDependencies } from '../package.json';

import { allAccounts, noAccounts } from './accounts';

const root = resolve(__dirname, '..');
const MANIFEST = 'android/app/src/main/AndroidManifest.xml';
const KOTLIN = 'android/app/src/main/java/com/morvani/app';
const RESOURCES = 'android/app/src/main/res';

/** The native projects of one configuration, in a temporary folder. */
function createProject(settings: Record<string, string>) {
  // Each call gets a folder with a random ending, so the two projects can be generated at the same
  // time.
  const folder = mkdtempSync(join(tmpdir(), 'morvani-prebuild-'));
  const path = (file: string) => join(folder, file);
  const read = (file: string) => readFileSync(path(file), 'utf8');
  return {
    path,
    read,
    readPlist: (file: string): Record<string, unknown> => ({ ...plist.parse(read(`ios/Morvani/${file}`)) }),
    async prebuild() {
      // A package.json shows that the folder is already set up. A second run then starts from the
      // output of the first, and doesn't fail on links that exist.
      if (!existsSync(path('package.json'))) {
        ['app.config.ts', 'package.json'].forEach(file => cpSync(join(root, file), path(file)));
        // Linked, since copying node_modules would be slow. A junction needs no special rights on
        // Windows; other systems ignore the type.
        ['node_modules', 'src'].forEach(name => symlinkSync(join(root, name), path(name), 'junction'));
        writeFileSync(path(allAccounts.GOOGLE_SERVICES_JSON), '{}');
        writeFileSync(path(allAccounts.GOOGLE_SERVICES_PLIST), plist.build({}));
      }
      // Later entries win, so the settings override variables of the same name from the shell. CI
      // keeps the CLI from asking questions, and EXPO_OFFLINE keeps it off the network.
      const env = { ...process.env, ...settings, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' };
      const cli = join(root, 'node_modules/expo/bin/cli');
      // The working directory decides which project is generated. If the CLI exits with an error,
      // the promise rejects and the caller fails with it.
      await promisify(execFile)(process.execPath, [cli, 'prebuild', '--no-install'], { cwd: folder, env });
    },
    remove: () => rmSync(folder, { recursive: true, force: true }),
  };
}

const bare = createProject({ ...noAccounts, BASE_URL: 'http://192.168.1.7:4000' });
const full = createProject({ ...allAccounts, BASE_URL: 'https://api.morvani.example' });
const builds = [
  ['without accounts', bare],
  ['with all accounts', full],
] as const;

/**
 * Returns the first group of each match. The pattern needs a group and the `g` flag, without which
 * `matchAll` throws.
 */
const matchesOf = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map(([, match]) => match!);

beforeAll(() => Promise.all([bare.prebuild(), full.prebuild()]));
afterAll(() => builds.forEach(([, project]) => project.remove()));

test('native packages have the versions that Expo expects', () => {
  // Expo asks for 56.0.26, which the registry doesn't have yet.
  const ranges: Record<string, string> = { ...expectedVersions, 'expo-notifications': '~56.0.25' };
  // Packages that Expo doesn't list are passed over. For the others `satisfies` needs an exact
  // version: an entry such as "^1.2.0" is no version and counts as a mismatch too.
  const mismatches = Object.entries({ ...dependencies, ...devDependencies }).filter(
    ([name, version]) => ranges[name] && !satisfies(version, ranges[name]),
  );
  expect(mismatches).toEqual([]);
});

describe.each(builds)('a build %s', (_name, { path, read, readPlist }) => {
  test('takes Firebase from CocoaPods, as static frameworks require', () => {
    expect(JSON.parse(read('ios/Podfile.properties.json'))).toMatchObject({ 'ios.useFrameworks': 'static' });
    // A Podfile runs from top to bottom, so the variable must stand on a line above a target.
    // `[^]*` also spans line breaks, and `m` ties `^` and `$` to single lines.
    expect(read('ios/Podfile')).toMatch(/^\$RNFirebaseDisableSPM = true$[^]*^target /m);
  });

  test('explains each iOS permission in Vietnamese', () => {
    const texts = Object.entries(readPlist('Info.plist')).filter(([key]) => key.endsWith('UsageDescription'));
    const asked = ['Camera', 'Microphone', 'PhotoLibrary', 'LocationWhenInUse', 'UserTracking'];
    // Further permissions are allowed here, but the next check covers their texts as well.
    expect(texts.map(([key]) => key)).toEqual(expect.arrayContaining(asked.map(name => `NS${name}UsageDescription`)));
    // A text must start with the app's name and contain at least one of these Vietnamese letters,
    // which a library's English default lacks.
    expect(texts.filter(([, text]) => !/^Morvani .*[ạảểịớủử]/.test(String(text)))).toEqual([]);
  });

  test('declares these Android permissions and no others', () => {
    // Takes the last part of each name, so "android.permission.CAMERA" gives "CAMERA". The lists
    // must be equal, so a permission that a new package brings along fails the test until it is
    // added here.
    expect(matchesOf(read(MANIFEST), /<uses-permission android:name="[\w.]+\.(\w+)"/g).sort()).toEqual([
      'ACCESS_COARSE_LOCATION',
      'ACCESS_FINE_LOCATION',
      'AD_ID',
      'CAMERA',
      'FOREGROUND_SERVICE',
      'FOREGROUND_SERVICE_MEDIA_PLAYBACK',
      'INTERNET',
      'MODIFY_AUDIO_SETTINGS',
      'POST_NOTIFICATIONS',
      'READ_EXTERNAL_STORAGE',
      'RECORD_AUDIO',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ]);
    // Its error screen lies over the app.
    expect(read('android/app/src/debug/AndroidManifest.xml')).toContain('SYSTEM_ALERT_WINDOW');
  });

  test('may play sound in the background', () => {
    expect(readPlist('Info.plist').UIBackgroundModes).toContain('audio');
    // `[^>]*` keeps the match inside one tag, so the type has to belong to this very service.
    expect(read(MANIFEST)).toMatch(/AudioControlsService"[^>]*foregroundServiceType="mediaPlayback"/);
  });

  test('has every picture that its launch screens and its manifest name', () => {
    // The name comes from the storyboard itself, so the test fails if the storyboard and the image
    // set drift apart. A missing folder makes `readdirSync` throw.
    const [image] = matchesOf(read('ios/Morvani/SplashScreen.storyboard'), /<imageView [^>]*\bimage="(\w+)"/g);
    expect(readdirSync(path(`ios/Morvani/Images.xcassets/${image}.imageset`))).toContain('image@3x.png');

    const styles = read(`${RESOURCES}/values/styles.xml`);
    const pictures = [
      ...matchesOf(styles, /windowSplashScreenAnimatedIcon">@drawable\/(\w+)/g),
      ...matchesOf(read(MANIFEST), /default_notification_icon" android:resource="@drawable\/(\w+)/g),
    ];
    // Guards the next line, which would also pass if the patterns found nothing.
    expect(pictures).toContain('splashscreen_logo');
    expect(pictures.filter(name => !existsSync(path(`${RESOURCES}/drawable-xxhdpi/${name}.png`)))).toEqual([]);
  });

  test('has upright and italic fonts', () => {
    const italic = 'Montserrat_500Medium_Italic.ttf';
    expect(readPlist('Info.plist').UIAppFonts).toEqual(expect.arrayContaining(['Montserrat_500Medium.ttf', italic]));
    const faces = read(`${RESOURCES}/font/xml_montserrat.xml`);
    // At weight 500 there must be exactly one face of each style, the upright one first.
    expect(matchesOf(faces, /fontStyle="(\w+)" app:fontWeight="500"/g)).toEqual(['normal', 'italic']);
    // Android allows only lower case in resource names, so the file is
    // "montserrat_500medium_italic.ttf" there.
    expect(existsSync(path(`${RESOURCES}/font/${italic.toLowerCase()}`))).toBe(true);
  });

  test('allows plain HTTP on Android in debug builds only', () => {
    // Gradle merges this manifest into debug builds only, whereas the main one goes into each
    // build.
    expect(read('android/app/src/debug/AndroidManifest.xml')).toContain('usesCleartextTraffic="true"');
    expect(read(MANIFEST)).not.toContain('usesCleartextTraffic="true"');
  });
});

test('a build without accounts needs no entitlement, starts no SDK, and may reach the local network', () => {
  // The file must exist and be empty: `read` throws if it is missing.
  expect(bare.readPlist('Morvani.entitlements')).toEqual({});
  expect(bare.read('ios/Morvani/AppDelegate.swift')).not.toMatch(/Firebase|GMSServices/);
  expect(bare.read('ios/Podfile')).toContain("use_expo_modules!(exclude: ['react-native-fbsdk-next'])");
  expect(bare.read('android/app/build.gradle')).not.toContain('google-services');
  // Android's map crashes when the manifest has no key at all.
  expect(bare.read(MANIFEST)).toMatch(/geo\.API_KEY" android:value="\w+"/);
  // Only local addresses are exempt from HTTPS, and iOS shows the description when it asks for
  // access to the local network.
  expect(bare.readPlist('Info.plist')).toMatchObject({
    NSAppTransportSecurity: { NSAllowsArbitraryLoads: false, NSAllowsLocalNetworking: true },
    NSLocalNetworkUsageDescription: expect.any(String),
  });
});

test('a build with accounts has their entitlements, keys and SDKs', () => {
  // Compares the whole file, so an additional entitlement fails the test too.
  expect(full.readPlist('Morvani.entitlements')).toEqual({
    'aps-environment': 'development',
    'com.apple.developer.applesignin': ['Default'],
    'com.apple.developer.associated-domains': ['applinks:morvani.example', 'applinks:link.morvani.example'],
  });
  expect(full.read('ios/Morvani/AppDelegate.swift')).toContain('FirebaseApp.configure()');
  expect(full.read('ios/Morvani/AppDelegate.swift')).toContain('GMSServices.provideAPIKey("ios-map-key")');
  // The line must end right after the call, which rules out the list of excluded packages that the
  // other build has.
  expect(full.read('ios/Podfile')).toMatch(/use_expo_modules!$/m);
  expect(full.read('android/app/build.gradle')).toContain('com.google.gms.google-services');
  expect(full.read(MANIFEST)).toMatch(/"android-map-key"/);
  expect(full.read(MANIFEST)).toContain('com.facebook.sdk.ApplicationId');

  const info = full.readPlist('Info.plist');
  expect(info).not.toHaveProperty('NSLocalNetworkUsageDescription');
  // The schemes lie nested in a list of URL types, so the search runs over its JSON. The quotes
  // make it match a whole scheme: "fb12345" wouldn't do.
  expect(JSON.stringify(info.CFBundleURLTypes)).toContain('"fb1234"');
  expect(JSON.stringify(info.CFBundleURLTypes)).toContain('"com.googleusercontent.apps.ios"');
});

test('a build may open the sister app', () => {
  // iOS answers whether another app can be opened only for schemes in this list. Newer Android
  // versions likewise hide apps that the manifest doesn't ask about.
  expect(full.readPlist('Info.plist').LSApplicationQueriesSchemes).toContain('tolvo');
  expect(full.read(MANIFEST)).toContain('android:scheme="tolvo"');
});

test('our edits of the native code are there once, also after a second prebuild', async () => {
  await bare.prebuild();
  // Splitting gives one piece more than there are occurrences: a missing text counts 0, a doubled
  // one 2.
  const count = (file: string, text: string) => bare.read(file).split(text).length - 1;
  expect([
    count(`${KOTLIN}/MainActivity.kt`, 'import android.content.Intent\n'),
    count(`${KOTLIN}/MainActivity.kt`, 'fun onNewIntent'),
    count(`${KOTLIN}/MainActivity.kt`, 'SplashScreenManager.registerOnActivity'),
    count(`${KOTLIN}/MainApplication.kt`, 'MODE_NIGHT_NO'),
    count(MANIFEST, 'android:scheme="market"'),
    count('ios/Podfile', '$RNFirebaseDisableSPM'),
  ]).toEqual([1, 1, 1, 1, 1, 1]);
});
