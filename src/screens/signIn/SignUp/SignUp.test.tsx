import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import { alert } from '@/platform/alert/alert';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { SignUp } from './SignUp';

let mockParams: object | undefined;
jest.mock('@react-navigation/native', () => ({ useRoute: () => ({ params: mockParams }) }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert/alert');
jest.mock('@/services/signIn/accountServices');

const request = jest.mocked(requestOtpForRegisterService);
const navigate = jest.spyOn(NavigationServices, 'navigate').mockReturnValue();

const field = () => screen.getByLabelText('Số điện thoại của bạn');

function open(params?: object) {
  mockParams = params;
  render(
    <Provider store={store}>
      <SignUp />
    </Provider>,
  );
}

async function submit(button: string, number: string) {
  fireEvent.changeText(field(), number);
  fireEvent.press(screen.getByRole('button', { name: button }));
  await act(() => jest.advanceTimersByTimeAsync(600));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test.each([
  [undefined, 'signup', 'Nhập số điện thoại', 'Tiếp tục'],
  [{ convertFlow: true }, 'social_convert', 'Cập nhật tài khoản', 'Cập nhật'],
])('with %p a free number gets a code for "%s"', async (params, context, title, button) => {
  request.mockResolvedValueOnce({ data: { defaultAvatar: 'face.png', defaultFullname: 'hangxom_7' } } as never);
  open(params);
  expect(screen.getByRole('header', { name: title })).toBeOnTheScreen();
  expect(screen.queryAllByRole('button', { name: 'Quay lại' })).toHaveLength(params ? 1 : 0);

  await submit(button, '912345678');
  expect(request.mock.calls).toEqual([[{ phoneNumber: '+84912345678' }]]);
  expect(navigate.mock.calls).toEqual([['SignUpVerifyOTP', { phoneNumber: '+84912345678' }]]);
  expect(store.getState().SignUp).toMatchObject({
    context,
    defaultAvatar: 'face.png',
    defaultUserName: 'hangxom_7',
  });
});

test.each([508, '508'])('who signs up with a taken number may sign in instead (code %p)', async code => {
  request.mockRejectedValueOnce(new ApiError(400, '', code));
  open();
  await submit('Tiếp tục', '0912345678');
  const [title, message, buttons] = jest.mocked(alert).mock.lastCall!;
  expect([title, message]).toEqual(['Số điện thoại đã được đăng ký trước đó', 'Bạn có muốn đăng nhập ngay?']);
  expect(navigate).not.toHaveBeenCalled();
  buttons.find(({ text }) => text === 'Đồng ý')!.onPress!();
  expect(navigate.mock.calls).toEqual([['SignIn']]);
});

test('a conversion only says that the number is taken', async () => {
  request.mockRejectedValueOnce(new ApiError(400, '', 508));
  open({ convertFlow: true });
  await submit('Cập nhật', '0912345678');
  const [title, message, buttons] = jest.mocked(alert).mock.lastCall!;
  expect([title, message, buttons.length]).toEqual(['Số điện thoại đã được đăng ký', undefined, 1]);
});

test('any other failure keeps the number, which can be sent again', async () => {
  open();
  for (const error of [new ApiError(601, 'Lỗi internet'), new ApiError(400, 'Sai số', 405)]) {
    request.mockRejectedValueOnce(error);
    await submit('Tiếp tục', '12');
    expect(alert).toHaveBeenLastCalledWith('Lỗi', 'Xảy ra lỗi khi đăng ký. Vui lòng thử lại.', expect.anything());
    expect(field()).toHaveProp('value', '12');
  }
  expect(request).toHaveBeenCalledTimes(2);
  expect(navigate).not.toHaveBeenCalled();
});
