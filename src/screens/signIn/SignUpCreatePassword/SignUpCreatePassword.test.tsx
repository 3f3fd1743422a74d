/*
 * Exercises the last sign-up step from prepared state to the request that creates or converts the
 * account, and on to the end of the sign-in. The account services are mocked and stand for the
 * server, while the avatar component and the closing hook are replaced by stubs that expose their
 * callback and arguments. The open helper fills the profile and sign-up state and then renders the
 * screen, so each test describes just what differs from a guest with a valid name and avatar. The
 * remaining tests cover the debounced name check, incomplete forms and failed requests.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import type { AuthFlow } from '@/models/routes/signIn';
import type { UserProfile } from '@/models/UserProfile';
import * as services from '@/services/signIn/accountServices';
import { LoginSuccessAction } from '@/state/Login/actions';
import { ProfileSuccessAction } from '@/state/MyProfile/actions';
import {
  SentOtpAction,
  SetContextAction,
  SetPhoneNumberVeryfiedAction,
  type SignUpContext,
  SignUpSuccessAction,
} from '@/state/SignUp/actions';
import {
  alerts,
  delayed,
  dispatch,
  getState,
  lastAlert,
  openedScreens,
  press,
  pressAlertButton,
  renderScreen,
  typeText,
  wait,
} from '@/testing';

import { AuthStackProvider } from '../AuthStackContext';

import { SignUpCreatePassword } from './SignUpCreatePassword';

const PHONE = '+84912345678';
const EMAIL = 'lan@gmail.com';

/**
 * Holds the callback last passed to the avatar stub, so a test can start and end an upload by
 * hand. The "mock" prefix is needed because Jest hoists jest.mock above these declarations and
 * refuses other outside variables in its factories.
 */
let mockSetUploading: (isUploading: boolean) => void;
const mockEndSignIn = jest.fn();
// The id 7 differs from the guest's 41 set up in open, which shows that the profile is loaded anew
// after the account request.
jest.mock('@/services/profile/profileServices', () => ({ getUserProfileService: async () => ({ data: { id: 7 } }) }));
jest.mock('@/services/signIn/accountServices');
jest.mock('./AccountAvatar', () => ({
  AccountAvatar: ({ onUploading }: { onUploading: typeof mockSetUploading }) => {
    mockSetUploading = onUploading;
    return null;
  },
}));
// Flattens the hook's argument and those of the function it returns into one call, so a single
// assertion covers both.
jest.mock('../useEndSignIn', () => ({
  useEndSignIn:
    (closeAnimationMs: number) =>
    (...session: unknown[]) =>
      mockEndSignIn(closeAnimationMs, ...session),
}));

const {
  checkValidUsernameService: check,
  enterRegistrationPasswordService: register,
  convertSocialToDuskleafService: convertSocial,
  convertMorvaniPhoneToDuskleafService: convertPhone,
} = jest.mocked(services);

interface Setup {
  context?: SignUpContext;
  flow?: AuthFlow;
  convertToken?: string;
  contact?: string;
  accountType?: UserProfile['accountType'];
  avatar?: string;
  name?: string;
}

/**
 * State is dispatched before rendering because the screen takes the default name as its initial
 * value on mount; a later dispatch would not reach the field.
 */
async function open({
  context = 'signup',
  flow = 'SIGNIN',
  convertToken,
  contact = PHONE,
  accountType = 'GUEST',
  avatar = 'face.png',
  name = 'hangxom_43',
}: Setup = {}) {
  dispatch(ProfileSuccessAction({ id: 41, accountType } as UserProfile));
  dispatch(SetContextAction(context));
  dispatch(SetPhoneNumberVeryfiedAction(contact));
  dispatch(SentOtpAction({ timeSentOtp: 0, defaultAvatar: avatar, defaultUserName: name }));
  await renderScreen(
    <AuthStackProvider value={{ flow }}>
      <SignUpCreatePassword />
    </AuthStackProvider>,
    { name: 'SignUpCreatePassword', params: convertToken ? { convertToken } : undefined },
  );
}

const submit = () => press('Hoàn tất');

beforeEach(() => {
  // Removes implementations and queued one-time results too, not just recorded calls, so the name
  // check needs its default success again on the next line.
  jest.resetAllMocks();
  check.mockResolvedValue({ responseCode: 200 });
});

const profile = { avatar: 'face.png', fullname: 'hangxom_43' };
const password = 'morvani123';

/**
 * The session action depends on whose account it becomes: the current user's, which is the default
 * in the table below, or a different account that is signed in to.
 */
const sameUser = SignUpSuccessAction({ token: 'new' }, 'phoneNumber');
const anotherUser = LoginSuccessAction({ token: 'new' }, 'username/password');

// A row gives the setup, the service expected to be called, its exact arguments and the session
// action. The guest's id 41 is sent as guestId, but a ZALO user's is not, and an e-mail contact
// goes out as email instead of phoneNumber. Phone conversions send the profile alone, with the
// token as a second argument.
test.each<[string, Setup, typeof register | typeof convertSocial | typeof convertPhone, unknown[], object?]>([
  ['a guest registers', {}, register, [{ ...profile, password, phoneNumber: PHONE, guestId: 41 }]],
  [
    'a seller registers another account',
    { contact: EMAIL, flow: 'WILL_BE_SELLER', accountType: 'ZALO' },
    register,
    [{ ...profile, password, email: EMAIL, personalTaxCode: '0312345678', permanentAddress: '12 Nguyễn Xí' }],
    anotherUser,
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
    'a phone account is converted with its own token, not the guest’s',
    { context: 'phone_convert', convertToken: 'old', flow: 'WILL_BE_SELLER' },
    convertPhone,
    [profile, 'old'],
    anotherUser,
  ],
])('%s', async (_, setup, service, sent, signedIn = sameUser) => {
  const status = { locales: [], likeCateIds: [3] };
  service.mockResolvedValue({ responseCode: 200, data: { token: 'new', status } });
  await open(setup);
  // The default name is checked on opening without any typing, and with the conversion token if
  // there is one.
  expect(check.mock.calls).toEqual([[{ fullname: 'hangxom_43' }, setup.convertToken]]);

  // The form shows only the fields that are sent.
  for (const [field, title, text] of [
    ['password', 'Mật khẩu', password],
    ['personalTaxCode', 'Mã số thuế (nếu có)', '0312345678'],
    ['permanentAddress', 'Địa chỉ thường trú (nếu có)', '12 Nguyễn Xí'],
  ] as const) {
    // The expected request doubles as the list of visible fields: a key in it must have an input
    // to fill, and a missing key must have none.
    if (field in (sent[0] as object)) {
      typeText(title, text);
    } else {
      expect(screen.queryByLabelText(title)).toBeNull();
    }
  }
  await submit();

  // Joining the calls of all three services proves that exactly one request went out in total.
  expect([...register.mock.calls, ...convertSocial.mock.calls, ...convertPhone.mock.calls]).toEqual([sent]);
  // Rows without an accountType use the default GUEST, and for them the last argument is true.
  const hasAgreed = setup.accountType === undefined;
  expect(mockEndSignIn.mock.calls).toEqual([[450, signedIn, status, { id: 7 }, hasAgreed]]);
  // The password must stay in the form and the request and never end up in the store.
  expect(JSON.stringify(getState())).not.toContain(password);
});

const INCOMPLETE = 'Vui lòng nhập đủ thông tin';

// Missing input gives just the general message, while wrong input adds its own line: '12345' has 5
// characters, one short of the minimum, and is named, but an empty password is not. Without an
// avatar a different alert appears before the rest is looked at. The last row types no password,
// since a phone conversion has no such field.
test.each([
  [{ avatar: '' }, '', 'Vui lòng chọn ảnh đại diện'],
  [{ name: '' }, password, INCOMPLETE],
  [{ name: 'Hàng xóm' }, password, `${INCOMPLETE}\nTên chỉ gồm: chữ, số, dấu . _`],
  [{ name: 'thu.ha' }, password, `${INCOMPLETE}\nTên đăng ký đã tồn tại`],
  [{}, '', INCOMPLETE],
  [{}, '12345', `${INCOMPLETE}\nMật khẩu không hợp lệ. Từ 6-12 ký tự`],
  [{ context: 'phone_convert', name: 'thu.ha' } as const, undefined, `${INCOMPLETE}\nTên đăng ký đã tồn tại`],
])('with %p and the password %p nothing is sent', async (setup, typed, message) => {
  check.mockImplementation(async ({ fullname }) => {
    if (fullname === 'thu.ha') {
      throw new ApiError(400, 'Tên đăng ký đã tồn tại');
    }
    return { responseCode: 200 };
  });
  await open(setup);
  if (typed !== undefined) {
    typeText('Mật khẩu', typed);
  }
  await submit();
  expect(alerts()).toEqual([['Thông tin', message]]);
  for (const service of [register, convertSocial, convertPhone]) {
    expect(service).not.toHaveBeenCalled();
  }
});

test('the name check is debounced and ignores stale responses', async () => {
  await open({ name: '' });
  expect(screen.queryByRole('alert')).toBeNull();
  // The check of "lan" fails late, after the next name has been accepted, which is the stale
  // answer this test is about.
  check.mockImplementationOnce(() => new Promise((_, reject) => setTimeout(reject, 2000, new ApiError(400))));
  // Typing every 100 ms keeps restarting the delay, so "l" and "la" are never sent.
  for (const typed of ['l', 'la', 'lan']) {
    typeText('Tên đăng ký', typed);
    await wait(100);
  }
  await wait(300);
  typeText('Tên đăng ký', 'lan.bt');
  await wait(400);
  expect(check.mock.calls.map(([{ fullname }]) => fullname)).toEqual(['lan', 'lan.bt']);
  expect(screen.getByLabelText('Đã xác thực')).toBeOnTheScreen();
  // Long enough for the rejection of "lan" to arrive; the tick must still belong to "lan.bt".
  await wait(2000);
  expect(screen.getByLabelText('Đã xác thực')).toBeOnTheScreen();

  typeText('Tên đăng ký', 'lan bt');
  expect(screen.getByRole('alert')).toHaveTextContent('Tên chỉ gồm: chữ, số, dấu . _');
  // An emptied field shows the rule, whereas the untouched empty field at the start of the test
  // showed no alert.
  typeText('Tên đăng ký', '');
  expect(screen.getByRole('alert')).toHaveTextContent('Tên chỉ gồm: chữ, số, dấu . _');
  await wait(400);
  // Neither the name with a space nor the empty one was worth a request, so the count stays at 2.
  expect(check).toHaveBeenCalledTimes(2);
});

test('submitting during the name check waits for its result', async () => {
  register.mockResolvedValue({ responseCode: 200 });
  await open();
  typeText('Mật khẩu', password);
  // Replaced after opening, so the default name has passed quickly and just the new name takes
  // 2000 ms.
  check.mockImplementation(() => delayed(2000, { responseCode: 200 }));
  typeText('Tên đăng ký', 'lan.bt');
  await submit();
  expect(screen.getByRole('button', { name: 'Hoàn tất' })).toBeBusy();
  expect(register).not.toHaveBeenCalled();
  // A second press while the first is waiting must not cause a second registration.
  await submit();
  await wait(2000);
  expect(register.mock.calls).toEqual([[expect.objectContaining({ fullname: 'lan.bt' })]]);
  expect(alerts()).toEqual([]);
});

test('a name that turns out to be taken on submitting is named as the reason', async () => {
  await open();
  typeText('Mật khẩu', password);
  check.mockRejectedValue(new ApiError(400, 'Tên đăng ký đã tồn tại'));
  typeText('Tên đăng ký', 'thu.ha');
  // Pressed right after typing, before the field itself could show that the name is taken, so the
  // alert has to bring the reason.
  await submit();
  expect(alerts()).toEqual([['Thông tin', `${INCOMPLETE}\nTên đăng ký đã tồn tại`]]);
});

test('cannot submit while the avatar is uploading', async () => {
  await open();
  typeText('Mật khẩu', password);
  act(() => mockSetUploading(true));
  // The keyboard's action key bypasses the disabled button, so this reaches the check inside
  // submit itself.
  fireEvent(screen.getByLabelText('Mật khẩu'), 'submitEditing');
  await submit();
  expect(register).not.toHaveBeenCalled();

  act(() => mockSetUploading(false));
  await submit();
  expect(register).toHaveBeenCalledTimes(1);
});

test('a network error is shown, and the form can be resubmitted unchanged', async () => {
  // The check on opening fails, which leaves the name unconfirmed. Submitting checks it again, and
  // so the form works without retyping the name.
  check.mockRejectedValueOnce(new ApiError(601, 'Lỗi internet'));
  await open();
  expect(screen.getByRole('alert')).toHaveTextContent('Lỗi internet');
  typeText('Mật khẩu', password);

  // An error with a message shows it, and one without falls back to a general text. The second
  // round resubmits the untouched form.
  for (const [error, message] of [
    [new ApiError(601, 'Lỗi internet'), 'Lỗi internet'],
    [new ApiError(500), 'Xảy ra lỗi. Vui lòng thử lại'],
  ] as const) {
    register.mockRejectedValueOnce(error);
    await submit();
    expect(lastAlert()).toEqual(['Lỗi', message]);
  }
  expect(screen.getByLabelText('Mật khẩu')).toHaveProp('value', password);
  expect(register).toHaveBeenCalledTimes(2);
  expect(mockEndSignIn).not.toHaveBeenCalled();
});

test('goes to the password screen if the account turns out to exist already', async () => {
  // Here the code 508 comes as a string.
  register.mockRejectedValueOnce(new ApiError(400, 'Tài khoản đã tồn tại', '508'));
  await open();
  typeText('Mật khẩu', password);
  await submit();
  expect(lastAlert()?.[1]).toBe('Tài khoản đã tồn tại');
  // Closing the alert is what opens the password screen, with the phone number already passed
  // along.
  await pressAlertButton('Đóng');
  expect(openedScreens()).toEqual([['SignInFillPassword', { phoneNumber: PHONE }]]);
});
