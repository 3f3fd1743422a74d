jest.mock('@/platform/buildSettings/buildSettings', () => ({
  buildSettings: {
    BASE_URL: 'http://backend.test',
    CHAT_SOCKET_URL: 'http://backend.test',
    AWS_IMAGE_BASE_URL: 'http://backend.test/pictures/',
    DUSKLEAF_WEB_DOMAIN: 'http://backend.test/pages/',
    PAYMENT_SUCCESS_PAGE_URL: 'https://morvani.test/payment/success',
    PAYMENT_FAILURE_PAGE_URL: 'https://morvani.test/payment/failure',
  },
}));

jest.mock('@/platform/localFiles/fileStore');
jest.mock('@/platform/badge/badge', () => ({
  clearBadge: async () => {},
  clearNotifications: jest.fn(async () => {}),
}));
jest.mock('@/platform/audio/sound', () => require('@/testing/sound'));
jest.mock('@/platform/audio/createRecorder', () => require('@/testing/recorder'));

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('react-native-maps', () => ({}));
jest.mock('@react-native-firebase/app', () => ({ getApps: () => [] }));

// jsdom lacks these, and tests that send real requests need them.
globalThis.TextDecoder ??= require('node:util').TextDecoder;
globalThis.TextEncoder ??= require('node:util').TextEncoder;
