/** The texts that a build hands to the app. */
export interface BuildSettings {
  BASE_URL: string;
  API_TIMEOUT?: string;
  SENTRY_ENV?: string;
  CHAT_SOCKET_URL: string;
  AWS_IMAGE_BASE_URL: string;
  DUSKLEAF_WEB_DOMAIN: string;
  MORVANI_WEB_DOMAIN?: string;
  DYNAMIC_LINK_DOMAIN?: string;
  PRODUCTS_DEEP_LINK_V1?: string;
  PRODUCTS_DEEP_LINK_V2?: string;
  PRODUCTS_DEEP_LINK_V3?: string;
  ANDROID_MARKET_URL?: string;
  IOS_MARKET_URL?: string;
}
