/*
 * Maps the action named in a promotion payload to a function that opens a screen, a link or the
 * posting flow, or reloads the profile. `handlePromotionPayload` looks the name up in `actions`
 * and passes the whole payload, from which each entry takes the fields it needs. Entries that need
 * an id or a url do nothing without it, while an unknown name leads to the suggestion to update
 * the app.
 */
import { Linking, Platform } from 'react-native';

import { openLinkInappBrowser, openLinkOutappBrowser } from '@/flows/links/openLinks';
import { startPost } from '@/flows/posting/startPost';
import { openProduct } from '@/flows/product/openProduct';
import type { PromotionPayload } from '@/models/Promotion';
import { FANPAGE_ANDROID_LINK, FANPAGE_IOS_LINK, FANPAGE_URL } from '@/platform/buildSettings/settings';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { store } from '@/state/store';
import { alertSuggestAppUpgrade } from '@/utils/functional/externalApps';
import { openIfPossible } from '@/utils/functional/openIfPossible';
import { NavigationServices } from '@/utils/NavigationServices';

const { navigate, navigateUnchecked, push } = NavigationServices;

/** Runs the action of a banner, an event card or a popup that has closed. */
export async function handlePromotionPayload(payload: PromotionPayload): Promise<void> {
  const { action = '' } = payload;
  // The action is untrusted and could name an inherited property such as "toString".
  if (Object.hasOwn(actions, action)) {
    // Waits for entries that return a promise, such as the fan page; the others finish at once.
    await actions[action]!(payload);
  } else {
    alertSuggestAppUpgrade();
  }
}

/**
 * Declared below its user, which works because the table is read only when a payload is handled,
 * after the module has loaded.
 */
const actions: Record<string, (payload: PromotionPayload) => unknown> = {
  POST_SCREEN: () => startPost(),
  MY_PROFILE: () => navigate('ProfileTab'),
  PRODUCT_DETAIL: ({ productId }) => productId && openProduct(productId),
  // An `adId` of '15' gives `AdsId: 15`; a missing one or 0 adds no `AdsId` key at all.
  SEARCH_SCREEN: ({ keyword, adId }) =>
    navigate('SearchResults', { keySearch: keyword, ...(adId && { AdsId: Number(adId) }) }),
  MY_PROFILE_INVITE_FRIEND: () => navigate('ShareYourCode'),
  MORVANI_RATE: () => navigate('OnboardReviewApp'),
  LIKE_MORVANI_FANPAGE: openFanpage,
  RECEIVE_BOOST: () => store.dispatch(ProfileRequestAction()),
  // `void` drops the result, so the caller does not wait for the browser.
  OPEN_URL: ({ url }) => void (url && openLinkOutappBrowser(url)),
  OPEN_URL_INAPP: ({ url }) => void (url && openLinkInappBrowser(url)),
  // Pushed, so a topic opened over another thread gets a screen of its own.
  FORUM_TOPIC: ({ topicId }) => topicId && push('ThreadDetail', { id: topicId }),
  // The backend still sends these three, but this version has no screens for them.
  FORUM_TAB: ({ id }) => navigateUnchecked(id === -1 ? 'AllThreads' : `ThreadTab_${id}`),
  WISH_RESULT: () => navigateUnchecked('ResultAnnouncement'),
  WISH_INFO: () => navigateUnchecked('Wallet'),
  PUBLIC_PROFILE_PRODUCTS: ({ userId }) =>
    userId && navigate('PublicProfile', { userId: Number(userId), initTabRouteName: 'ProductListTab' }),
  BUYING_REQUEST_LIST: () => navigate('BoostSell'),
  BIDDING_LIST_SCREEN: () => navigate('BiddingListing'),
  OPEN_SCREEN_ANY: ({ id }) => id && navigateUnchecked(String(id)),
  CREATE_GREETING_CARD: () => navigate('Tet2021'),
};

async function openFanpage(): Promise<void> {
  // Undefined on platforms other than these two, and then nothing is opened.
  const appLink = Platform.select({ ios: FANPAGE_IOS_LINK, android: FANPAGE_ANDROID_LINK });
  try {
    // The web address is the fallback for when the app link could not be opened.
    if (appLink && !(await openIfPossible(appLink))) {
      await Linking.openURL(FANPAGE_URL);
    }
  } catch (error) {
    console.log('The fan page could not be opened:', (error as Error).message);
  }
}
