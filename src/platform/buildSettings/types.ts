/** Settings injected at build time. */
export interface BuildSettings {
  BASE_URL: string;
  API_TIMEOUT?: string;
  SENTRY_ENV?: string;
  CHAT_SOCKET_URL: string;
  AWS_IMAGE_BASE_URL: string;
  DUSKLEAF_WEB_DOMAIN: string;
  /** Where the payment provider sends the buyer when a payment has ended. */
  PAYMENT_SUCCESS_PAGE_URL: string;
  PAYMENT_FAILURE_PAGE_URL: string;
  MORVANI_WEB_DOMAIN?: string;
  DYNAMIC_LINK_DOMAIN?: string;
  PRODUCTS_DEEP_LINK_V1?: string;
  PRODUCTS_DEEP_LINK_V2?: string;
  PRODUCTS_DEEP_LINK_V3?: string;
  ANDROID_MARKET_URL?: string;
  IOS_MARKET_URL?: string;
  /** The sister app's store pages. */
  TOLVO_ANDROID_MARKET_URL?: string;
  TOLVO_IOS_MARKET_URL?: string;
  /** Opens the sister app's posting screen. */
  TOLVO_POSTING_LINK?: string;
  /** Base URL of the intro animations, with a trailing slash. */
  INTRO_ANIMATIONS: string;
  FACEBOOK_APP_ID?: string;
  /** Set in a build that has the entitlement. */
  APPLE_SIGN_IN?: string;
  /** Set in a build that has a key for it. */
  GOOGLE_MAPS_ON_IOS?: string;
  GOOGLE_WEB_CLIENT_ID?: string;
  GOOGLE_IOS_CLIENT_ID?: string;
  ZALO_OAUTH_URL?: string;
  ZALO_PROFILE_URL?: string;
  ZALO_APP_ID?: string;
  ZALO_APP_SECRET?: string;
}
