/*
 * Tests which of the two headers appears for a saved district, and what a successful verification
 * changes on screen and in the store.
 */
import { screen } from '@testing-library/react-native';
import { Text as MockText } from 'react-native';

import { verifyLocaleFn } from '@/services/duskleaf/locale/verifyLocaleFn';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { dispatch, dispatched, press, renderScreen, toasts, wait } from '@/testing';

import { LocaleVerifyHeader } from './LocaleVerifyHeader';

// The banners are reduced to a text that can be searched for. The alias starts with "Mock" because
// Jest restricts the outside names a mock factory may use.
jest.mock('./banners/BannerHome', () => ({ BannerHome: () => <MockText>Banners</MockText> }));
jest.mock('@/services/duskleaf/locale/verifyLocaleFn');

const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };

/**
 * Called without an argument, this leaves the status undefined, which must count as unknown rather
 * than unverified.
 */
async function show(isVerified?: boolean) {
  dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  dispatch(ProfileStatusSuccessAction({ locales: [{ ...home, isVerified }] }));
  await renderScreen(<LocaleVerifyHeader />);
  await wait(1000);
}

test("shows the banners while the district's verification status is unknown", async () => {
  await show();
  expect(screen.getByText('Banners')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

test('verifying replaces the card with the banners and requests the promotion', async () => {
  // The service answers with the same district, now verified, which is what makes the card give
  // way.
  jest.mocked(verifyLocaleFn).mockResolvedValue({ status: 'ok', data: { locale: { ...home, isVerified: true } } });
  await show(false);
  await press('Tôi đang ở đây!', { waitMs: 100 });
  expect(screen.getByText('Banners')).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
  expect(toasts()).toEqual(['Xác thực thành công']);
  // The promotion request must be the last action dispatched.
  expect(dispatched().at(-1)).toEqual(GetPromotionRequestAction());
});
