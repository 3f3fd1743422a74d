/*
 * Tests the promotion popup together with the hook that opens it, using the real store watchers
 * and a mocked backend service. Each test starts on a bare tab screen, puts a popup in the store
 * or requests one, and then moves the clock past the debounce and animation delays. The results
 * are read from the open routes, the reported accept flags and the logged events.
 */
import { useIsFocused } from '@react-navigation/native';
import { screen } from '@testing-library/react-native';

import { usePromotionPopup } from '@/app/MainTabbar/usePromotionPopup';
import type { PromotionPopup } from '@/models/Promotion';
import { closePromotionInAppService, getPromotionInAppService } from '@/services/promotion/promotionServices';
import { SavePromotionPopupAction } from '@/state/DynamicLinkReducer/actions';
import { ProfileRequestAction } from '@/state/MyProfile/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import {
  coverScreen,
  delayed,
  dispatch,
  dispatched,
  goBack,
  press,
  renderScreen,
  routeNames,
  startWatchers,
  success,
  wait,
} from '@/testing';
import { logEvent } from '@/utils/analytics';

import { InAppPromotion } from './InAppPromotion';

jest.mock('@/services/promotion/promotionServices');
jest.mock('@/utils/analytics');

/**
 * Stands in for the tab bar: it draws nothing and only runs the hook that opens the popup while
 * this screen has focus.
 */
function Tabs() {
  usePromotionPopup(useIsFocused());
  return null;
}

const offer = (action = 'MY_PROFILE'): PromotionPopup => ({ button: { title: 'Nhận', payload: { action } } });
const accepts = () => jest.mocked(closePromotionInAppService).mock.calls.map(([{ accept }]) => accept);

beforeEach(async () => {
  startWatchers();
  await renderScreen(<Tabs />, { name: 'MainTabbar', screens: { InAppPromotion: <InAppPromotion /> } });
});

// Columns are the stored popup, the way out, the accept flag reported and the events logged. The
// main button counts as accepted even without a payload, and going back logs nothing.
test.each<[string, PromotionPopup, () => Promise<void>, boolean, string[]]>([
  ['the button without a payload', {}, () => press('Đóng'), true, ['inapp_promo_close']],
  ['the icon', offer('MORVANI_RATE'), () => press('Bỏ qua'), false, ['inapp_promo_close']],
  ['going back', offer('MORVANI_RATE'), goBack, false, []],
])('%s closes and clears the popup', async (_, popup, leave, accept, events) => {
  dispatch(SavePromotionPopupAction(popup));
  await leave();
  await wait(2000);
  expect(routeNames()).toEqual(['MainTabbar']);
  expect(accepts()).toEqual([accept]);
  expect(jest.mocked(logEvent).mock.calls.map(([{ name }]) => name)).toEqual(events);

  // The same popup opens again only if closing cleared it from the store.
  dispatch(SavePromotionPopupAction(popup));
  expect(routeNames()).toEqual(['MainTabbar', 'InAppPromotion']);
});

test('the button acts once, on the visible popup, and closes only the popup', async () => {
  dispatch(SavePromotionPopupAction(offer('MORVANI_RATE')));
  // A second popup arrives while the first is on screen; the button must still act on the first.
  dispatch(SavePromotionPopupAction({}));
  // Both controls are pressed before the closing animation ends, so a second press that got
  // through would show up in the routes, flags or events below.
  await press(['Nhận', 'Bỏ qua'], { waitMs: 100 });
  await coverScreen();
  await wait(1000);
  expect(routeNames()).toEqual(['MainTabbar', 'Cover', 'OnboardReviewApp']);
  expect(accepts()).toEqual([true]);
  expect(jest.mocked(logEvent).mock.calls).toEqual([
    [{ name: 'inapp_promo_action_button', params: { type: 'MORVANI_RATE' } }],
  ]);
});

test('a boost refreshes the profile, even when its popup is dismissed', async () => {
  dispatch(SavePromotionPopupAction(offer('RECEIVE_BOOST')));
  await press('Bỏ qua');
  await wait(1000);
  expect(dispatched()).toContainEqual(ProfileRequestAction());
});

test('a burst of requests loads once; the popup waits for the tabs and survives a later empty response', async () => {
  const load = jest.mocked(getPromotionInAppService);
  load.mockResolvedValueOnce({ responseCode: 200, data: offer() });
  await coverScreen();
  // Each request restarts the delay, so 1999 ms after the last one nothing has loaded yet.
  for (const ms of [500, 500, 1999]) {
    dispatch(GetPromotionRequestAction());
    await wait(ms);
  }
  expect(load).not.toHaveBeenCalled();
  await wait(5000);
  // The popup has loaded but stays closed, because another screen covers the tabs.
  expect([load.mock.calls.length, routeNames()]).toEqual([1, ['MainTabbar', 'Cover']]);

  load.mockResolvedValueOnce({ responseCode: 200 });
  dispatch(GetPromotionRequestAction());
  await wait(2000);
  await goBack();
  expect(screen.getByText('Nhận')).toBeOnTheScreen();
});

test('a response that was pending when the popup closed does not reopen it', async () => {
  const late = () => delayed(1000, success(offer()));
  jest.mocked(getPromotionInAppService).mockImplementationOnce(late);
  dispatch(SavePromotionPopupAction(offer()));
  dispatch(GetPromotionRequestAction());
  // The debounce ends at about 2000 ms and the answer takes 1000 more, so at 2100 the request is
  // pending when the popup closes.
  await wait(2100);
  await press('Bỏ qua');
  await wait(2000);
  expect(routeNames()).toEqual(['MainTabbar']);
});
