/** The environment of a build that has every account and key. */
export const allAccounts = {
  GOOGLE_SERVICES_JSON: './google-services.json',
  GOOGLE_SERVICES_PLIST: './GoogleService-Info.plist',
  FACEBOOK_APP_ID: '1234',
  FACEBOOK_CLIENT_TOKEN: 'facebook-client',
  GOOGLE_WEB_CLIENT_ID: 'web.apps.googleusercontent.com',
  GOOGLE_IOS_CLIENT_ID: 'ios.apps.googleusercontent.com',
  GOOGLE_MAPS_ANDROID_KEY: 'android-map-key',
  GOOGLE_MAPS_IOS_KEY: 'ios-map-key',
  APPLE_SIGN_IN: 'yes',
  MORVANI_WEB_DOMAIN: 'morvani.example',
  DYNAMIC_LINK_DOMAIN: 'link.morvani.example',
  IOS_MARKET_URL: 'itms-apps://apps.apple.com/app/id1',
  TOLVO_POSTING_LINK: 'tolvo://post',
  SENTRY_ENV: 'production',
};

/** The environment of a build that has none, whatever the developer's shell has set. */
export const noAccounts = Object.fromEntries(Object.keys(allAccounts).map(name => [name, '']));
