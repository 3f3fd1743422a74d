import { buildSettings } from './buildSettings';
import type { BuildSettings } from './types';

const DEFAULT_TIMEOUT_MS = 15000;

// Build services pass unset variables as empty strings, which would override the defaults and match every link.
const providedSettings = Object.fromEntries(
  Object.entries(buildSettings).filter(([, text]) => text),
) as unknown as BuildSettings;

export const {
  BASE_URL,
  CHAT_SOCKET_URL,
  AWS_IMAGE_BASE_URL,
  DUSKLEAF_WEB_DOMAIN,
  PAYMENT_SUCCESS_PAGE_URL,
  PAYMENT_FAILURE_PAGE_URL,
  IOS_MARKET_URL,
  TOLVO_ANDROID_MARKET_URL,
  TOLVO_IOS_MARKET_URL,
  TOLVO_POSTING_LINK,
  INTRO_ANIMATIONS,
  FACEBOOK_APP_ID,
  APPLE_SIGN_IN,
  GOOGLE_MAPS_ON_IOS,
  GOOGLE_WEB_CLIENT_ID,
  GOOGLE_IOS_CLIENT_ID,
  ZALO_OAUTH_URL,
  ZALO_PROFILE_URL,
  ZALO_APP_ID,
  ZALO_APP_SECRET,
} = providedSettings;

export const SENTRY_ENV = providedSettings.SENTRY_ENV ?? 'development';
export const MORVANI_WEB_DOMAIN = providedSettings.MORVANI_WEB_DOMAIN ?? 'morvani.example';
export const DYNAMIC_LINK_DOMAIN = providedSettings.DYNAMIC_LINK_DOMAIN ?? 'link.morvani.example';
export const PRODUCTS_DEEP_LINK_V1 = providedSettings.PRODUCTS_DEEP_LINK_V1 ?? 'https://morvani.example/product/';
export const PRODUCTS_DEEP_LINK_V2 = providedSettings.PRODUCTS_DEEP_LINK_V2 ?? 'https://morvani.example/p/';
export const PRODUCTS_DEEP_LINK_V3 = providedSettings.PRODUCTS_DEEP_LINK_V3 ?? 'https://product/';
export const ANDROID_MARKET_URL = providedSettings.ANDROID_MARKET_URL ?? 'market://details?id=com.morvani.app';
export const API_TIMEOUT = parseInt(providedSettings.API_TIMEOUT ?? '', 10) || DEFAULT_TIMEOUT_MS;

const FANPAGE_ID = '0';
export const FANPAGE_IOS_LINK = `fb://profile/${FANPAGE_ID}`;
export const FANPAGE_ANDROID_LINK = `fb://page/${FANPAGE_ID}`;
export const FANPAGE_URL = 'https://morvani.example/fanpage';

const secureHostOf = (address: string) => /^https:\/\/([\w.-]+)(?::\d+)?(?:[/?#]|$)/i.exec(address)?.[1]?.toLowerCase();

/** Whether the URL must be resolved through the short link service. */
export const isShortLink = (address: string): boolean => secureHostOf(address) === DYNAMIC_LINK_DOMAIN;

/** Only https pages on the app's domain or its subdomains may receive the user's identity. */
export function isOwnWebPage(address: string): boolean {
  const host = secureHostOf(address);
  // The short link service may be run by a third party.
  return host !== DYNAMIC_LINK_DOMAIN && `.${host}`.endsWith(`.${MORVANI_WEB_DOMAIN}`);
}
