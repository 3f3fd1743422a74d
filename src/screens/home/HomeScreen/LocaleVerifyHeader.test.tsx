import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { verifyLocaleFn } from '@/services/duskleaf/locale/verifyLocaleFn';
import { ProfileStatusSuccessAction, SetUsingLocaleModeAction } from '@/state/MyProfile/actions';
import { GetPromotionRequestAction } from '@/state/promotion/actions';
import { store } from '@/state/store';
import { showToastEx } from '@/utils/showToastEx';

import { LocaleVerifyHeader } from './LocaleVerifyHeader';

jest.mock('./banners/BannerHome', () => ({ BannerHome: 'BannerHome' }));
jest.mock('@/services/duskleaf/locale/verifyLocaleFn');
jest.mock('@/utils/showToastEx');

const home = { id: 12, shortName: 'Bình Thạnh', lat: 10.8, lng: 106.7, isCurrent: true };
const banners = { type: 'BannerHome' };

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

async function show(isVerified?: boolean) {
  store.dispatch(SetUsingLocaleModeAction('SAVED_LOCALE'));
  store.dispatch(ProfileStatusSuccessAction({ locales: [{ ...home, isVerified }] }));
  render(
    <Provider store={store}>
      <LocaleVerifyHeader />
    </Provider>,
  );
  await pass(1000);
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a district of which nobody knows whether it is verified gets the banners', async () => {
  await show();
  expect(screen.toJSON()).toMatchObject(banners);
});

test('a verification gives the card’s place to the banners and asks for the promotion', async () => {
  jest.mocked(verifyLocaleFn).mockResolvedValue({ status: 'ok', data: { locale: { ...home, isVerified: true } } });
  const dispatch = jest.spyOn(store, 'dispatch');
  await show(false);
  fireEvent.press(screen.getByRole('button', { name: 'Tôi đang ở đây!' }));
  await pass(100);
  expect(screen.toJSON()).toMatchObject(banners);
  expect(showToastEx).toHaveBeenCalledWith('Xác thực thành công');
  expect(dispatch).toHaveBeenLastCalledWith(GetPromotionRequestAction());
});
