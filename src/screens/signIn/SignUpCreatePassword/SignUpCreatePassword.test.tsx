import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { ApiError } from '@/models/ApiError';
import type { UserProfile } from '@/models/UserProfile';
import { alert } from '@/platform/alert/alert';
import * as services from '@/services/signIn/accountServices';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import {
  SentOtpAction,
  SetContextAction,
  SetPhoneNumberVeryfiedAction,
  type SignUpContext,
  SignUpSuccessAction,
} from '@/state/SignUp/actions';
import { store } from '@/state/store';
import { NavigationServices } from '@/utils/NavigationServices';

import { type AuthFlow, AuthStackProvider } from '../AuthStackContext';

import { SignUpCreatePassword } from './SignUpCreatePassword';

const PHONE = '+84912345678';
const EMAIL = 'lan@gmail.com';

let mockParams: object | undefined;
let mockSetUploading: (isUploading: boolean) => void;
const mockEndSignIn = jest.fn();
jest.mock('@react-navigation/native', () => ({ useRoute: () => ({ params: mockParams }) }));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0, bottom: 0 }) }));
jest.mock('@/platform/alert/alert');
jest.mock('@/services/profile/profileServices', () => ({ getUserProfileService: async () => ({ data: { id: 7 } }) }));
jest.mock('@/services/signIn/accountServices');
jest.mock('./AccountAvatar', () => ({
  AccountAvatar: ({ onUploading }: { onUploading: typeof mockSetUploading }) => {
    mockSetUploading = onUploading;
    return null;
  },
}));
jest.mock('../useEndSignIn', () => ({
  useEndSignIn:
    (closing: number) =>
    (...session: unknown[]) =>
      mockEndSignIn(closing, ...session),
}));

const {
  checkValidUsernameService: check,
  enterRegistrationPasswordService: register,
  convertSocialToDuskleafService: convertSocial,
  convertMorvaniPhoneToDuskleafService: convertPhone,
} = jest.mocked(services);

interface Opening {
  context?: SignUpContext;
  flow?: AuthFlow;
  convertToken?: string;
  contact?: string;
  accountType?: UserProfile['accountType'];
  avatar?: string;
  name?: string;
}

function open({
  context = 'signup',
  flow = 'SIGNIN',
  convertToken,
  contact = PHONE,
  accountType = 'GUEST',
  avatar = 'face.png',
  name = 'hangxom_43',
}: Opening = {}) {
  mockParams = convertToken ? { convertToken } : undefined;
  store.dispatch(ProfileSuccessAction({ id: 41, accountType } as UserProfile));
  store.dispatch(SetContextAction(context));
  store.dispatch(SetPhoneNumberVeryfiedAction(contact));
  store.dispatch(SentOtpAction({ timeSentOtp: 0, defaultAvatar: avatar, defaultUserName: name }));
  render(
    <Provider store={store}>
      <AuthStackProvider value={{ flow }}>
        <SignUpCreatePassword />
      </AuthStackProvider>
    </Provider>,
  );
}

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const type = (title: string, text: string) => fireEvent.changeText(screen.getByLabelText(title), text);

async function submit() {
  fireEvent.press(screen.getByRole('button', { name: 'Hoàn tất' }));
  await pass(600);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  check.mockResolvedValue({ responseCode: 200 });
});
afterEach(() => jest.useRealTimers());

const profile = { avatar: 'face.png', fullname: 'hangxom_43' };
const password = 'morvani123';

test.each<[string, Opening, typeof register | typeof convertSocial | typeof convertPhone, unknown[]]>([
  ['a guest registers', {}, register, [{ ...profile, password, phoneNumber: PHONE, guestId: 41 }]],
  [
    'a seller registers',
    { contact: EMAIL, flow: 'WILL_BE_SELLER', accountType: 'ZALO' },
    register,
    [{ ...profile, password, email: EMAIL, personalTaxCode: '0312345678', permanentAddress: '12 Nguyễn Xí' }],
  ],
  [
    'a social account is converted',
    { context: 'social_convert', accountType: 'ZALO' },
    convertSocial,
    [{ ...profile, password, phoneNumber: PHONE }],
  ],
  [
    'the signed-in phone account is converted',
    { context: 'phone_convert', accountType: 'PHONE' },
    convertPhone,
    [profile, undefined],
  ],
  [
    'a phone account is converted in its own name, not in the guest’s',
    { context: 'phone_convert', convertToken: 'old', flow: 'WILL_BE_SELLER' },
    convertPhone,
    [profile, 'old'],
  ],
])('%s', async (_, opening, service, sent) => {
  const status = { locales: [], likeCateIds: [3] };
  service.mockResolvedValue({ responseCode: 200, data: { token: 'new', status } });
  open(opening);
  await pass(0);
  expect(check.mock.calls).toEqual([[{ fullname: 'hangxom_43' }, opening.convertToken]]);

  // The form asks for what is sent, and for nothing else.
  for (const [field, title, text] of [
    ['password', 'Mật khẩu', password],
    ['personalTaxCode', 'Mã số thuế (nếu có)', '0312345678'],
    ['permanentAddress', 'Địa chỉ thường trú (nếu có)', '12 Nguyễn Xí'],
  ] as const) {
    if (field in (sent[0] as object)) {
      type(title, text);
    } else {
      expect(screen.queryByLabelText(title)).toBeNull();
    }
  }
  await submit();

  expect([...register.mock.calls, ...convertSocial.mock.calls, ...convertPhone.mock.calls]).toEqual([sent]);
  expect(mockEndSignIn.mock.calls).toEqual([
    [450, SignUpSuccessAction({ token: 'new' }, 'phoneNumber'), status, { id: 7 }],
  ]);
  expect(JSON.stringify(store.getState())).not.toContain(password);
});

const INCOMPLETE = 'Vui lòng nhập đủ thông tin';

test.each([
  [{ avatar: '' }, '', 'Vui lòng chọn ảnh đại diện'],
  [{ name: '' }, password, INCOMPLETE],
  [{ name: 'Hàng xóm' }, password, INCOMPLETE],
  [{ name: 'thu.ha' }, password, INCOMPLETE],
  [{}, '', INCOMPLETE],
  [{}, '12345', INCOMPLETE],
  [{ context: 'phone_convert', name: 'thu.ha' } as const, undefined, INCOMPLETE],
])('with %p and the password %p nothing is sent', async (opening, typed, message) => {
  check.mockImplementation(async ({ fullname }) => {
    if (fullname === 'thu.ha') {
      throw new ApiError(400, 'Tên đăng ký đã tồn tại');
    }
    return { responseCode: 200 };
  });
  open(opening);
  if (typed !== undefined) {
    type('Mật khẩu', typed);
  }
  await submit();
  expect(jest.mocked(alert).mock.calls).toEqual([['Thông tin', message, expect.anything()]]);
  for (const service of [register, convertSocial, convertPhone]) {
    expect(service).not.toHaveBeenCalled();
  }
});

test('a name is asked about once the typing rests, and a late answer about an earlier one doesn’t count', async () => {
  open({ name: '' });
  expect(screen.queryByRole('alert')).toBeNull();
  check.mockImplementationOnce(() => new Promise((_, reject) => setTimeout(reject, 2000, new ApiError(400))));
  for (const typed of ['l', 'la', 'lan']) {
    type('Tên đăng ký', typed);
    await pass(100);
  }
  await pass(300);
  type('Tên đăng ký', 'lan.bt');
  await pass(400);
  expect(check.mock.calls.map(([{ fullname }]) => fullname)).toEqual(['lan', 'lan.bt']);
  expect(screen.getByLabelText('Đã xác thực')).toBeOnTheScreen();
  await pass(2000);
  expect(screen.getByLabelText('Đã xác thực')).toBeOnTheScreen();

  type('Tên đăng ký', 'lan bt');
  expect(screen.getByRole('alert')).toHaveTextContent('Tên chỉ gồm: chữ, số, dấu . _');
  type('Tên đăng ký', '');
  expect(screen.getByRole('alert')).toHaveTextContent('Tên chỉ gồm: chữ, số, dấu . _');
  await pass(400);
  expect(check).toHaveBeenCalledTimes(2);
});

test('whoever is quicker than the check isn’t registered before it, nor turned away', async () => {
  register.mockResolvedValue({ responseCode: 200 });
  open();
  type('Mật khẩu', password);
  check.mockImplementation(() => new Promise(resolve => setTimeout(resolve, 2000, { responseCode: 200 })));
  type('Tên đăng ký', 'lan.bt');
  await submit();
  expect(screen.getByRole('button', { name: 'Hoàn tất' })).toBeBusy();
  expect(register).not.toHaveBeenCalled();
  await submit();
  await pass(2000);
  expect(register.mock.calls).toEqual([[expect.objectContaining({ fullname: 'lan.bt' })]]);
  expect(alert).not.toHaveBeenCalled();
});

test('nobody is registered while his new picture is on its way', async () => {
  open();
  type('Mật khẩu', password);
  act(() => mockSetUploading(true));
  fireEvent(screen.getByLabelText('Mật khẩu'), 'submitEditing');
  await submit();
  expect(register).not.toHaveBeenCalled();

  act(() => mockSetUploading(false));
  await submit();
  expect(register).toHaveBeenCalledTimes(1);
});

test('a lost connection says so, and the form can be sent again as it is', async () => {
  check.mockRejectedValueOnce(new ApiError(601, 'Lỗi internet'));
  open();
  await pass(0);
  expect(screen.getByRole('alert')).toHaveTextContent('Lỗi internet');
  type('Mật khẩu', password);

  for (const [error, message] of [
    [new ApiError(601, 'Lỗi internet'), 'Lỗi internet'],
    [new ApiError(500), 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    register.mockRejectedValueOnce(error);
    await submit();
    expect(alert).toHaveBeenLastCalledWith('Lỗi', message, expect.anything());
  }
  expect(screen.getByLabelText('Mật khẩu')).toHaveProp('value', password);
  expect(register).toHaveBeenCalledTimes(2);
  expect(mockEndSignIn).not.toHaveBeenCalled();
});

test('who is registered without having heard of it goes on to his password', async () => {
  const navigate = jest.spyOn(NavigationServices, 'navigate').mockImplementation();
  register.mockRejectedValueOnce(new ApiError(400, 'Tài khoản đã tồn tại', '508'));
  open();
  await pass(0);
  type('Mật khẩu', password);
  await submit();
  const [, message, [button]] = jest.mocked(alert).mock.lastCall!;
  expect(message).toBe('Tài khoản đã tồn tại');
  button!.onPress!();
  expect(navigate.mock.calls).toEqual([['SignInFillPassword', { phoneNumber: PHONE }]]);
});
