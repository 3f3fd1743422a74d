import { isDeepStrictEqual } from 'node:util';

import type { ExpoConfig } from 'expo/config';
import {
  type ConfigPlugin,
  withAndroidManifest,
  withEntitlementsPlist,
  withMainActivity,
  withMainApplication,
  withPodfile,
} from 'expo/config-plugins';

import { version } from './package.json';

// Build services pass unset variables as empty strings.
const env: Record<string, string | undefined> = Object.fromEntries(
  Object.entries(process.env).filter(([, value]) => value),
);

// The backend for native builds; defaults to the local one.
const backend = env.BASE_URL ?? 'http://127.0.0.1:4000';

const buildSettings = {
  BASE_URL: backend,
  API_TIMEOUT: env.API_TIMEOUT,
  SENTRY_ENV: env.SENTRY_ENV,
  CHAT_SOCKET_URL: env.CHAT_SOCKET_URL ?? backend,
  AWS_IMAGE_BASE_URL: env.AWS_IMAGE_BASE_URL ?? `${backend}/pictures/`,
  DUSKLEAF_WEB_DOMAIN: env.DUSKLEAF_WEB_DOMAIN ?? `${backend}/pages/`,
  PAYMENT_SUCCESS_PAGE_URL: env.PAYMENT_SUCCESS_PAGE_URL ?? `${backend}/payment/success`,
  PAYMENT_FAILURE_PAGE_URL: env.PAYMENT_FAILURE_PAGE_URL ?? `${backend}/payment/failure`,
  MORVANI_WEB_DOMAIN: env.MORVANI_WEB_DOMAIN,
  DYNAMIC_LINK_DOMAIN: env.DYNAMIC_LINK_DOMAIN,
  PRODUCTS_DEEP_LINK_V1: env.PRODUCTS_DEEP_LINK_V1 ?? `${backend}/products/`,
  PRODUCTS_DEEP_LINK_V2: env.PRODUCTS_DEEP_LINK_V2,
  PRODUCTS_DEEP_LINK_V3: env.PRODUCTS_DEEP_LINK_V3,
  ANDROID_MARKET_URL: env.ANDROID_MARKET_URL,
  IOS_MARKET_URL: env.IOS_MARKET_URL,
  TOLVO_ANDROID_MARKET_URL: env.TOLVO_ANDROID_MARKET_URL,
  TOLVO_IOS_MARKET_URL: env.TOLVO_IOS_MARKET_URL,
  TOLVO_POSTING_LINK: env.TOLVO_POSTING_LINK,
  INTRO_ANIMATIONS: env.INTRO_ANIMATIONS ?? `${backend}/animations/`,
  FACEBOOK_APP_ID: env.FACEBOOK_APP_ID,
  APPLE_SIGN_IN: env.APPLE_SIGN_IN,
  GOOGLE_WEB_CLIENT_ID: env.GOOGLE_WEB_CLIENT_ID,
  GOOGLE_IOS_CLIENT_ID: env.GOOGLE_IOS_CLIENT_ID,
  ZALO_OAUTH_URL: env.ZALO_OAUTH_URL,
  ZALO_PROFILE_URL: env.ZALO_PROFILE_URL,
  ZALO_APP_ID: env.ZALO_APP_ID,
  ZALO_APP_SECRET: env.ZALO_APP_SECRET,
  GOOGLE_MAPS_ON_IOS: env.GOOGLE_MAPS_IOS_KEY ? 'yes' : undefined,
};

const montserrat = (style: string) => `node_modules/@expo-google-fonts/montserrat/${style}/Montserrat_${style}.ttf`;
const uprightFaces = { 400: '400Regular', 500: '500Medium', 600: '600SemiBold', 700: '700Bold' };
// Without them, iOS shows italic text upright.
const italicFaces = { 500: '500Medium_Italic', 600: '600SemiBold_Italic', 700: '700Bold_Italic' };

const androidFaces = (faces: Record<number, string>, style: 'normal' | 'italic') =>
  Object.entries(faces).map(([weight, face]) => ({ path: montserrat(face), weight: Number(weight), style }));

const fonts = {
  ios: { fonts: [...Object.values(uprightFaces), ...Object.values(italicFaces)].map(montserrat) },
  android: {
    fonts: [
      {
        fontFamily: 'Montserrat',
        fontDefinitions: [...androidFaces(uprightFaces, 'normal'), ...androidFaces(italicFaces, 'italic')],
      },
      { fontFamily: 'Montserrat-Medium', fontDefinitions: [{ path: montserrat(uprightFaces[500]), weight: 500 }] },
    ],
  },
};

const cameraPermission = 'Morvani dùng máy ảnh để chụp mặt hàng, ảnh đại diện và giấy tờ của bạn.';
const microphonePermission = 'Morvani dùng micrô để ghi lời chào bán của bạn.';
const photosPermission = 'Morvani mở thư viện để bạn chọn ảnh cho mặt hàng và tin nhắn.';
const locationPermission = 'Morvani dùng vị trí để tìm khu vực và mặt hàng quanh bạn.';
const motionPermission = 'Morvani dùng dữ liệu chuyển động để xác định vị trí của bạn.';
const localNetworkPermission = 'Morvani dùng mạng cục bộ để kết nối với máy chủ thử nghiệm.';
const trackingPermission = 'Morvani dùng thông tin này để đo hiệu quả quảng cáo và giới thiệu những gì hợp với bạn.';

// Credentials for third-party services. Without them the app runs with those services disabled.
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN } = env;
const { GOOGLE_MAPS_ANDROID_KEY, GOOGLE_MAPS_IOS_KEY, GOOGLE_IOS_CLIENT_ID, APPLE_SIGN_IN } = env;
const firebaseLibraries = ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging', 'RNFBRemoteConfig'];
const hasFirebase = GOOGLE_SERVICES_JSON && GOOGLE_SERVICES_PLIST;
const facebook = {
  appID: FACEBOOK_APP_ID,
  clientToken: FACEBOOK_CLIENT_TOKEN,
  displayName: 'Morvani',
  scheme: `fb${FACEBOOK_APP_ID}`,
  isAutoInitEnabled: true,
};
// Google's sign-in page returns to the app through the reversed client id.
const googleSignIn = { iosUrlScheme: GOOGLE_IOS_CLIENT_ID?.split('.').reverse().join('.') };

// `canOpenURL` works only for schemes that the build declares.
const sisterAppScheme = env.TOLVO_POSTING_LINK?.split(':')[0];
const queriedSchemes = [
  'morvani',
  'sms',
  'smsto',
  'tel',
  'mailto',
  'fb',
  ...(sisterAppScheme ? [sisterAppScheme] : []),
];

const icon = './src/assets/app/icon.png';
const splash = { image: './src/assets/app/splash.png', imageWidth: 144, backgroundColor: '#FFF6D8' };
/** Links to these domains open the app. */
const linkDomains = [buildSettings.MORVANI_WEB_DOMAIN, buildSettings.DYNAMIC_LINK_DOMAIN].filter(domain => !!domain);

const config: ExpoConfig = {
  name: 'Morvani',
  slug: 'morvani',
  scheme: 'morvani',
  version,
  orientation: 'portrait',
  icon,
  ios: {
    bundleIdentifier: 'com.morvani.app',
    buildNumber: '1',
    usesAppleSignIn: !!APPLE_SIGN_IN,
    userInterfaceStyle: 'light',
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    // Even an empty list becomes an entitlement, which needs a signing certificate.
    associatedDomains: linkDomains.length ? linkDomains.map(domain => `applinks:${domain}`) : undefined,
    infoPlist: {
      // Shows system menus and pickers in the app's language.
      CFBundleLocalizations: ['vi'],
      LSApplicationQueriesSchemes: ['itms-apps', ...queriedSchemes],
      ...(backend.startsWith('http:') && { NSLocalNetworkUsageDescription: localNetworkPermission }),
    },
  },
  android: {
    package: 'com.morvani.app',
    versionCode: 1,
    googleServicesFile: GOOGLE_SERVICES_JSON,
    permissions: ['POST_NOTIFICATIONS'],
    intentFilters: linkDomains.map(host => ({
      action: 'VIEW',
      autoVerify: true,
      data: [{ scheme: 'https', host }],
      category: ['BROWSABLE', 'DEFAULT'],
    })),
  },
  web: { bundler: 'metro', output: 'single', name: 'Morvani', lang: 'vi', favicon: icon },
  experiments: { baseUrl: '/phone' },
  plugins: [
    ['expo-font', fonts],
    ['expo-splash-screen', splash],
    ['expo-audio', { microphonePermission, enableBackgroundPlayback: true }],
    ['expo-camera', { cameraPermission, microphonePermission, recordAudioAndroid: true }],
    ['expo-image-picker', { cameraPermission, microphonePermission, photosPermission }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: locationPermission,
        // The app never asks for these, but the App Store wants a text for every API that a library links.
        locationAlwaysAndWhenInUsePermission: locationPermission,
        locationAlwaysPermission: locationPermission,
        motionUsagePermission: motionPermission,
      },
    ],
    [
      'expo-notifications',
      {
        enableBackgroundRemoteNotifications: true,
        // Android shows only the icon's silhouette, which for the app icon would be a plain square.
        icon: './src/assets/duskleaf/icons/logo_disable.png',
      },
    ],
    ['expo-tracking-transparency', { userTrackingPermission: trackingPermission }],
    // The Android map fails without a key, so a placeholder is passed.
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: GOOGLE_MAPS_ANDROID_KEY ?? 'none', iosGoogleMapsApiKey: GOOGLE_MAPS_IOS_KEY },
    ],
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-apple-authentication',
    // The Firebase iOS libraries require static frameworks.
    ['expo-build-properties', { ios: { useFrameworks: 'static', forceStaticLinking: firebaseLibraries } }],
    ...(hasFirebase ? ['@react-native-firebase/app'] : []),
    ...(GOOGLE_IOS_CLIENT_ID ? [['@react-native-google-signin/google-signin', googleSignIn] as [string, object]] : []),
    ...(FACEBOOK_APP_ID ? [['react-native-fbsdk-next', facebook] as [string, object]] : []),
  ],
  extra: buildSettings,
};

// Android recreates a killed activity with its original intent, which would reopen an old link; a new intent arrives
// later, in `onNewIntent`.
const followEachLinkOnce = `
    if (savedInstanceState != null || (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0) {
      setIntent(Intent())
    }
    super.onCreate(null)
  }

  override fun onNewIntent(intent: Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }`;

/** Edits a native file. Throws when a new template lacks the anchor; a repeated prebuild changes nothing. */
function edit(file: { contents: string }, anchor: RegExp, replacement: string): void {
  if (file.contents.includes(replacement.replace('$&', ''))) {
    return;
  }
  if (!anchor.test(file.contents)) {
    throw new Error(`The native template has no ${anchor}`);
  }
  file.contents = file.contents.replace(anchor, replacement);
}

const withEachLinkOnce: ConfigPlugin = base =>
  withMainActivity(base, mod => {
    edit(mod.modResults, /^import android\.os\.Build$/m, 'import android.content.Intent\n$&');
    edit(mod.modResults, /\n *super\.onCreate\(null\)\n {2}\}/, followEachLinkOnce);
    return mod;
  });

// In system dark mode the app would launch on a black background, with white text in its text fields.
const withLightMode: ConfigPlugin = base =>
  withMainApplication(base, mod => {
    const delegate = 'androidx.appcompat.app.AppCompatDelegate';
    edit(
      mod.modResults,
      /^ *super\.onCreate\(\)$/m,
      `$&\n    ${delegate}.setDefaultNightMode(${delegate}.MODE_NIGHT_NO)`,
    );
    return mod;
  });

const withQueriedSchemes: ConfigPlugin = base =>
  withAndroidManifest(base, mod => {
    const { manifest } = mod.modResults;
    const intent = ['market', ...queriedSchemes].map(scheme => ({
      action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
      data: [{ $: { 'android:scheme': scheme } }],
    }));
    manifest.queries = [...manifest.queries.filter(query => !isDeepStrictEqual(query, { intent })), { intent }];
    return mod;
  });

// Only debug builds draw over other apps, to show errors, and their own manifests ask for it.
const withoutOverlays: ConfigPlugin = base =>
  withAndroidManifest(base, mod => {
    const { manifest } = mod.modResults;
    manifest['uses-permission'] = manifest['uses-permission']?.filter(
      permission => permission.$['android:name'] !== 'android.permission.SYSTEM_ALERT_WINDOW',
    );
    return mod;
  });

const withPods: ConfigPlugin = base =>
  withPodfile(base, mod => {
    // Firebase defaults to Swift packages, which it rejects with static frameworks, even when it isn't configured.
    edit(mod.modResults, /^prepare_react_native_project!$/m, '$&\n$RNFirebaseDisableSPM = true');
    if (!FACEBOOK_APP_ID) {
      // Its Expo module would start the Facebook SDK at every launch, without an app id.
      edit(mod.modResults, /use_expo_modules!$/m, "$&(exclude: ['react-native-fbsdk-next'])");
    }
    return mod;
  });

// Expo adds these for every installed package. They need a paid Apple account, and Apple sign-in makes even a build
// for the simulator demand a certificate.
const withConfiguredEntitlements: ConfigPlugin = base =>
  withEntitlementsPlist(base, mod => {
    if (!APPLE_SIGN_IN) {
      delete mod.modResults['com.apple.developer.applesignin'];
    }
    if (!hasFirebase) {
      delete mod.modResults['aps-environment'];
    }
    return mod;
  });

// These run after the packages' plugins.
export default [
  withEachLinkOnce,
  withLightMode,
  withQueriedSchemes,
  withoutOverlays,
  withPods,
  withConfiguredEntitlements,
].reduce((result, plugin) => plugin(result), config);
