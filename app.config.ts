import type { ExpoConfig } from 'expo/config';
import { withAndroidManifest } from 'expo/config-plugins';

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
};

const montserrat = (style: string) =>
  `node_modules/@expo-google-fonts/montserrat/${style}/Montserrat_${style}.ttf`;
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

// These services know a build by its accounts with them; without them the app runs, but doesn't reach them.
const { GOOGLE_SERVICES_JSON, GOOGLE_SERVICES_PLIST, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN } = process.env;
const firebaseLibraries = ['RNFBApp', 'RNFBAnalytics', 'RNFBRemoteConfig'];
const hasFirebase = GOOGLE_SERVICES_JSON && GOOGLE_SERVICES_PLIST;
const facebook = {
  appID: FACEBOOK_APP_ID,
  clientToken: FACEBOOK_CLIENT_TOKEN,
  displayName: 'Morvani',
  scheme: `fb${FACEBOOK_APP_ID}`,
};

// A phone tells only of the apps that a build asks about by name.
const openedSchemes = ['sms', 'tel', 'mailto'];

const icon = './src/assets/app/icon.png';
const webDomain = buildSettings.MORVANI_WEB_DOMAIN;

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
    userInterfaceStyle: 'light',
    googleServicesFile: GOOGLE_SERVICES_PLIST,
    associatedDomains: webDomain ? [`applinks:${webDomain}`] : [],
    infoPlist: { LSApplicationQueriesSchemes: ['itms-apps', ...openedSchemes] },
  },
  android: {
    package: 'com.morvani.app',
    versionCode: 1,
    googleServicesFile: GOOGLE_SERVICES_JSON,
    permissions: ['POST_NOTIFICATIONS'],
    intentFilters: webDomain
      ? [
          {
            action: 'VIEW',
            autoVerify: true,
            data: [{ scheme: 'https', host: webDomain }],
            category: ['BROWSABLE', 'DEFAULT'],
          },
        ]
      : [],
  },
  web: { bundler: 'metro', output: 'single', name: 'Morvani', lang: 'vi', favicon: icon },
  experiments: { baseUrl: '/phone' },
  plugins: [
    ['expo-font', fonts],
    ['expo-camera', { cameraPermission, microphonePermission, recordAudioAndroid: true }],
    ['expo-image-picker', { cameraPermission, microphonePermission, photosPermission }],
    ['expo-location', { locationWhenInUsePermission: locationPermission }],
    'expo-notifications',
    'expo-secure-store',
    // The Firebase libraries for iOS are made for this way of linking.
    ['expo-build-properties', { ios: { useFrameworks: 'static', forceStaticLinking: firebaseLibraries } }],
    ...(hasFirebase ? ['@react-native-firebase/app'] : []),
    ...(FACEBOOK_APP_ID ? [['react-native-fbsdk-next', facebook] as [string, object]] : []),
  ],
  extra: buildSettings,
};

export default withAndroidManifest(config, androidConfig => {
  const intent = ['market', ...openedSchemes].map(scheme => ({
    action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
    data: [{ $: { 'android:scheme': scheme } }],
  }));
  androidConfig.modResults.manifest.queries.push({ intent });
  return androidConfig;
});
