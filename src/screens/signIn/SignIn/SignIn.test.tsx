import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import { alert } from '@/platform/alert/alert';
import { requestOtpForRegisterService } from '@/services/signIn/accountServices';
import { SignOutSuccessAction } from '@/state/MyProfile/actions';
import { ResetStateAction } from '@/state/SignUp/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { AuthStackProvider, type AuthStackValue } from '../AuthStackContext';

import { SignIn } from './SignIn';

jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert/alert');
jest.mock('@/services/signIn/accountServices');
jest.mock('../SocialSignInButtons/SocialSignInButtons', () => ({ SocialSignInButtons: () => null }));

const request = jest.mocked(requestOtpForRegisterService);
const navigate = jest.spyOn(NavigationServices, 'navigate').mockReturnValue();

const field = () => screen.getByLabelText('Email');

const open = (context: AuthStackValue = { flow: 'SIGNIN' }) =>
  render(
    <Provider store={store}>
      <AuthStackProvider value={context}>
        <SignIn />
      </AuthStackProvider>
    </Provider>,
  );

async function press(name: string) {
  fireEvent.press(screen.getByRole('button', { name }));
  await act(() => jest.advanceTimersByTimeAsync(600));
}

async function submit(text: string) {
  fireEvent.changeText(field(), text);
  await press('Tiếp tục');
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  store.dispatch(ResetStateAction());
  store.dispatch(SignOutSuccessAction());
});
afterEach(() => jest.useRealTimers());

test.each([
  ['0912345678', { phoneNumber: '+84912345678' }, '+84912345678'],
  ['+84912345678', { phoneNumber: '+84912345678' }, '+84912345678'],
  [' 0912 345 678', { phoneNumber: '+84912345678' }, '+84912345678'],
  ['Thu.Ha@morvani.test ', { email: 'Thu.Ha@morvani.test ' }, 'Thu.Ha@morvani.test '],
  ['0912345678@morvani.test', { email: '0912345678@morvani.test' }, '0912345678@morvani.test'],
])('a newcomer who types %p enters the code that was sent there', async (typed, contact, phoneNumber) => {
  request.mockResolvedValueOnce({ data: { defaultAvatar: 'face.png', defaultFullname: 'hangxom_7' } } as never);
  const setSocialIdLinked = jest.fn();
  open({ flow: 'SIGNIN', socialIdLinked: 'fb-1', setSocialIdLinked });
  await submit(typed);

  expect(request.mock.calls).toEqual([[contact]]);
  expect(setSocialIdLinked.mock.calls).toEqual([[]]);
  expect(navigate.mock.calls).toEqual([['SignUpVerifyOTP', { phoneNumber }]]);
  expect(store.getState().SignUp).toMatchObject({
    context: 'signup',
    defaultAvatar: 'face.png',
    defaultUserName: 'hangxom_7',
  });
});

test.each([508, '508'])('who has an account goes on to his password (code %p)', async code => {
  const before = store.getState().SignUp;
  request.mockRejectedValueOnce(new ApiError(400, 'Đã có tài khoản', code));
  open();
  await submit('0912345678');
  expect(navigate.mock.calls).toEqual([['SignInFillPassword', { phoneNumber: '+84912345678' }]]);
  expect(alert).not.toHaveBeenCalled();
  expect(store.getState().SignUp).toBe(before);
});

test('a refusal says why, keeps the text and can be tried again', async () => {
  open();
  for (const [error, message] of [
    [new ApiError(400, 'Email invalid', 702), 'Vui lòng nhập đúng email của bạn.'],
    [new ApiError(400, 'Email invalid', '702'), 'Vui lòng nhập đúng email của bạn.'],
    [new ApiError(601, 'Lỗi internet'), 'Lỗi internet'],
    [new ApiError(500), 'Có lỗi xảy ra, vui lòng thử lại'],
  ] as const) {
    request.mockRejectedValueOnce(error);
    await submit('thu.ha@');
    expect(alert).toHaveBeenLastCalledWith('Lỗi', message, expect.anything());
    expect(field()).toHaveProp('value', 'thu.ha@');
  }
  expect(request).toHaveBeenCalledTimes(4);
  expect(navigate).not.toHaveBeenCalled();
});

test('one code is sent at a time, and its screen gets what it was sent to', async () => {
  request.mockReturnValueOnce(new Promise(resolve => setTimeout(resolve, 3000, {})));
  open();
  await submit('0912345678');
  expect(screen.getByRole('button', { name: 'Tiếp tục' })).toBeBusy();
  await submit('0987654321');
  fireEvent(field(), 'submitEditing');
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(request).toHaveBeenCalledTimes(1);
  expect(navigate.mock.calls).toEqual([['SignUpVerifyOTP', { phoneNumber: '+84912345678' }]]);
});

describe('a seller', () => {
  const SKIP = 'Đăng bán không cần tài khoản';
  const choose = (text: string) => {
    const [, , buttons] = jest.mocked(alert).mock.lastCall!;
    act(() => buttons.find(button => button.text === text)!.onPress?.());
  };
  const ignores = () => !!store.getState().TooltipManagement.ignoreSellerSignIn;

  test('may go on without an account once he knows what that means', async () => {
    const callbackResult = jest.fn();
    const goBack = jest.spyOn(NavigationServices, 'goBack');
    open({ flow: 'WILL_BE_SELLER', callbackResult });
    await press(SKIP);
    choose('Huỷ');
    expect(ignores()).toBe(false);
    expect(callbackResult).not.toHaveBeenCalled();

    await press(SKIP);
    // The gate reads the choice when it's told of it.
    callbackResult.mockImplementation(() => expect(ignores()).toBe(true));
    choose('Đã biết');
    expect(callbackResult.mock.calls).toEqual([[true]]);
    expect(goBack).not.toHaveBeenCalled();
  });

  test('is who comes without a purpose, and nobody needs to hear of the choice', async () => {
    open({});
    await press(SKIP);
    choose('Đã biết');
    expect(ignores()).toBe(true);
  });

  test("can't leave while a code is on its way", async () => {
    request.mockReturnValueOnce(new Promise(() => undefined));
    open({ flow: 'WILL_BE_SELLER' });
    await press('Đăng ký tài khoản');
    expect(screen.getByLabelText(SKIP)).toBeBusy();
    fireEvent.press(screen.getByLabelText(SKIP));
    await act(() => jest.advanceTimersByTimeAsync(600));
    expect(alert).not.toHaveBeenCalled();
  });
});
