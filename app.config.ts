import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest, withMainActivity, withMainApplication } from 'expo/config-plugins';

import { version } from './package.json';

// What a build for phones talks to. Without settings of its own it talks to the local backend.
const backend = process.env.BASE_URL ?? 'http://localhost:4000';

const buildSettings = {
  BASE_URL: backend,
  API_TIMEOUT: process.env.API_TIMEOUT,
  SENTRY_ENV: process.env.SENTRY_ENV,
  CHAT_SOCKET_URL: process.env.CHAT_SOCKET_URL ?? backend,
  AWS_IMAGE_BASE_URL: process.env.AWS_IMAGE_BASE_URL ?? `${backend}/pictures/`,
  DUSKLEAF_WEB_DOMAIN: process.env.DUSKLEAF_WEB_DOMAIN ?? `${backend}/pages/`,
  MORVANI_WEB_DOMAIN: process.env.MORVANI_WEB_DOMAIN,
  DYNAMIC_LINK_DOMAIN: process.env.DYNAMIC_LINK_DOMAIN,
  PRODUCTS_DEEP_LINK_V1: process.env.PRODUCTS_DEEP_LINK_V1 ?? `${backend}/products/`,
  PRODUCTS_DEEP_LINK_V2: process.env.PRODUCTS_DEEP_LINK_V2,
  PRODUCTS_DEEP_LINK_V3: process.env.PRODUCTS_DEEP_LINK_V3,
  ANDROID_MARKET_URL: process.env.ANDROID_MARKET_URL,
  IOS_MARKET_URL: process.env.IOS_MARKET_URL,
  INTRO_ANIMATIONS: process.env.INTRO_ANIMATIONS ?? `${backend}/animations/`,
  FACEBOOK_SIGN_IN: process.env.FACEBOOK_APP_ID ? 'yes' : undefined,
  GOOGLE_WEB_CLIENT_ID: process.env.GOOGLE_WEB_CLIENT_ID,
  GOOGLE_IOS_CLIENT_ID: process.env.GOOGLE_IOS_CLIENT_ID,
  ZALO_OAUTH_URL: process.env.ZALO_OAUTH_URL,
  ZALO_PROFILE_URL: process.env.ZALO_PROFILE_URL,
  ZALO_APP_ID: process.env.ZALO_APP_ID,
  ZALO_APP_SECRET: process.env.ZALO_APP_SECRET,
  GOOGLE_MAPS_ON_IOS: process.env.GOOGLE_MAPS_IOS_KEY ? 'yes' : undefined,
};

const montserrat = (style: string) => `node_modules/@expo-google-fonts/montserrat/${style}/Montserrat_${style}.ttf`;
const faces = { 400: '400Regular', 500: '500Medium', 600: '600SemiBold', 700: '700Bold' };

const fonts = {
  ios: { fonts: Object.values(faces).map(montserrat) },
  android: {
    fonts: [
      {
        fontFamily: 'Montserrat',
        fontDefinitions: Object.entries(faces).map(([weight, style]) => ({
          path: montserrat(style),
          weight: Number(weight),
        })),
      },
      { fontFamily: 'Montserrat-Medium', fontDefinitions: [{ path: montserrat(faces[500]), weight: 500 }] },
    ],
  },
};

const cameraPermission = 'Morvani dùng máy ảnh để chụp mặt hàng, ảnh đại diện và giấy tờ của bạn.';
const microphonePermission = 'Morvani dùng micrô để ghi lời chào bán của bạn.';
const photosPermission = 'Morvani mở thư viện để bạn chọn ảnh cho mặt hàng và tin nhắn.';
const locationPermission = 'Morvani dùng vị trí để tìm khu vực và mặt hàng quanh bạn.';
const trackingPermission = 'Morvani dùng thông tin này để đo hiệu quả quảng cáo và giới thiệu những gì hợp với bạn.';

// These services know a build by its accounts with them; without them the app runs, but doesn't reach them.
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN } = process.env;
const { GOOGLE_MAPS_ANDROID_KEY, GOOGLE_MAPS_IOS_KEY, GOOGLE_IOS_CLIENT_ID } = process.env;
const firebaseLibraries = ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging', 'RNFBRemoteConfig'];
const hasFirebase = GOOGLE_SERVICES_JSON && GOOGLE_SERVICES_PLIST;
const facebook = {
  appID: FACEBOOK_APP_ID,
  clientToken: FACEBOOK_CLIENT_TOKEN,
  displayName: 'Morvani',
  scheme: `fb${FACEBOOK_APP_ID}`,
  isAutoInitEnabled: true,
};
// The service's own page comes back to the app by the account's name, read from its end.
const googleSignIn = { iosUrlScheme: GOOGLE_IOS_CLIENT_ID?.split('.').reverse().join('.') };

// A phone tells only of the apps that a build asks about by name.
const openedSchemes = ['sms', 'tel', 'mailto', 'fb'];

const icon = './src/assets/app/icon.png';
/** Links to them open the app. */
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
    usesAppleSignIn: true,
    userInterfaceStyle: 'light',
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    associatedDomains: linkDomains.map(domain => `applinks:${domain}`),
    infoPlist: {
      // The phone's own menus and pickers speak the language of the app.
      CFBundleLocalizations: ['vi'],
      LSApplicationQueriesSchemes: ['itms-apps', ...openedSchemes],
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
    ['expo-camera', { cameraPermission, microphonePermission, recordAudioAndroid: true }],
    ['expo-image-picker', { cameraPermission, microphonePermission, photosPermission }],
    ['expo-location', { locationWhenInUsePermission: locationPermission }],
    [
      'expo-notifications',
      {
        // Messages also reach the app while it is in the background.
        enableBackgroundRemoteNotifications: true,
        // Android draws its outline in one colour; of the app's own icon that leaves a plain square.
        icon: './src/assets/duskleaf/icons/logo_disable.png',
      },
    ],
    ['expo-tracking-transparency', { userTrackingPermission: trackingPermission }],
    // Android's map fails without any key.
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: GOOGLE_MAPS_ANDROID_KEY ?? 'none', iosGoogleMapsApiKey: GOOGLE_MAPS_IOS_KEY },
    ],
    'expo-secure-store',
    'expo-apple-authentication',
    // The Firebase libraries for iOS are made for this way of linking.
    ['expo-build-properties', { ios: { useFrameworks: 'static', forceStaticLinking: firebaseLibraries } }],
    ...(hasFirebase ? ['@react-native-firebase/app'] : []),
    ...(GOOGLE_IOS_CLIENT_ID ? [['@react-native-google-signin/google-signin', googleSignIn] as [string, object]] : []),
    ...(FACEBOOK_APP_ID ? [['react-native-fbsdk-next', facebook] as [string, object]] : []),
  ],
  extra: buildSettings,
};

// Android starts a closed app again with the link or message that once opened it; a newer one comes only afterwards.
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

const withEachLinkOnce = withMainActivity(config, activity => {
  activity.modResults.contents = activity.modResults.contents
    .replace(/^import android\.os\.Build$/m, 'import android.content.Intent\n$&')
    .replace(/\n *super\.onCreate\(.*\)\n {2}\}/, followEachLinkOnce);
  return activity;
});

// In a phone's dark mode the app would start on black, and fields would be typed into in white.
const withLightLook = withMainApplication(withEachLinkOnce, application => {
  const nightMode = 'androidx.appcompat.app.AppCompatDelegate';
  application.modResults.contents = application.modResults.contents.replace(
    /^ *super\.onCreate\(\)$/m,
    `$&\n    ${nightMode}.setDefaultNightMode(${nightMode}.MODE_NIGHT_NO)`,
  );
  return application;
});

export default withAndroidManifest(withLightLook, androidConfig => {
  const intent = ['market', ...openedSchemes].map(scheme => ({
    action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
    data: [{ $: { 'android:scheme': scheme } }],
  }));
  androidConfig.modResults.manifest.queries.push({ intent });
  return androidConfig;
});
