/*
 * Tests turning legacy phone and social accounts into the current kind. Each test signs in as a
 * sample person of a given account type, sends a conversion and reads the profile back. Refusals
 * are checked as closely as successes, since a refused conversion must leave the account type as
 * it was.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

const PHONE_CONVERSION = 'POST /private/profile/convertPhoneAccountToPellino';
const SOCIAL_CONVERSION = 'POST /private/profile/convertSocialAccountToPellino';
const PHONE = '+84903000111';
const TAKEN = '0900000001';

let backend: Backend;
beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

/**
 * Looks the person up by current type, so take the token before converting; afterwards this person
 * no longer matches.
 */
const tokenOf = (kind: string) => backend.signIn(backend.db.people.find(({ accountType }) => accountType === kind)!);
const profileOf = async (token: string) => (await callBackend(backend, 'GET /private/profile', { token })).data;

/**
 * Leaves the number verified on the backend. The conversion request carries neither code nor
 * token, so the backend has to find the verification by the number.
 */
async function verifyPhone(phoneNumber: string) {
  await callBackend(backend, 'POST /public/otp/sendOTPForRegister', { body: { phoneNumber } });
  const otp = backend.outside.messages.at(-1)!.data!.code;
  await callBackend(backend, 'POST /public/otp/verifyOTP', { body: { phoneNumber, otp } });
}

it('converts a legacy phone account and keeps its other data', async () => {
  const token = tokenOf('PHONE');
  const { id, avatar, phoneNumber, areaText } = await profileOf(token);

  // This name belongs to someone else, so the conversion must fail before it changes anything.
  const taken = { avatar, fullname: 'thu.ha' };
  expect(await callBackend(backend, PHONE_CONVERSION, { token, body: taken })).toMatchObject({
    status: 400,
    responseText: 'Tên đăng ký đã tồn tại',
  });
  expect((await profileOf(token)).accountType).toBe('PHONE');

  // The account's own current name doesn't count as taken.
  const body = { avatar, fullname: 'thanh.truc' };
  // Later checks use the token from this response, as the app would after converting.
  const { data } = await callBackend(backend, PHONE_CONVERSION, { token, body });
  expect(data.status.locales).toHaveLength(1);
  expect(await profileOf(data.token)).toMatchObject({
    ...{ id, avatar, phoneNumber, areaText },
    accountType: 'PHONE_DUSKLEAF',
    fullname: 'thanh.truc',
  });
});

it('converts a legacy social account with a verified phone number and a password', async () => {
  const token = tokenOf('ZALO');
  const body = { fullname: 'bao.hoang', password: 'matkhau1', phoneNumber: PHONE };
  // `more` replaces single fields, so each refusal below has one cause.
  const convert = (more = {}) => callBackend(backend, SOCIAL_CONVERSION, { token, body: { ...body, ...more } });

  expect((await convert()).responseText).toBe('Mã xác nhận đã hết hạn. Vui lòng thử lại.');
  await verifyPhone(PHONE);
  // From here the number is verified, so the refusal moves on from the code to the password.
  expect((await convert({ password: '1' })).responseText).toBe('Mật khẩu phải từ 6-12 ký tự');
  // The name contains a space and an accented letter.
  expect((await convert({ fullname: 'hai từ' })).status).toBe(400);
  expect((await profileOf(token)).accountType).toBe('ZALO');

  // The refused attempts must not have used up the verification, because this one succeeds without
  // a new code.
  const { data } = await convert();
  expect(await profileOf(data.token)).toMatchObject({ accountType: 'PHONE_DUSKLEAF', phoneNumber: PHONE });
  const signedIn = await callBackend(backend, 'POST /public/login/tolvo-login', { body });
  expect(signedIn.data.isPellinoAccount).toBe(true);
});

it("refuses another user's number, even after verifying its password reset code", async () => {
  const reset = 'POST /public/login/forgot-password/pellino';
  await callBackend(backend, reset, { body: { phoneNumber: TAKEN } });
  const otpNumber = backend.outside.messages.at(-1)!.data!.code;
  // The number now has a verified code, so the refusal has to come from its owner's account, not
  // from a missing verification.
  await callBackend(backend, `${reset}/enter-otp`, { body: { phoneNumber: TAKEN, otpNumber } });

  const body = { fullname: 'bao.hoang', password: 'matkhau1', phoneNumber: TAKEN };
  expect(await callBackend(backend, SOCIAL_CONVERSION, { token: tokenOf('ZALO'), body })).toMatchObject({
    status: 400,
    responseText: 'Số điện thoại đã được sử dụng',
  });
});

it.each([
  [PHONE_CONVERSION, 'GUEST'],
  [PHONE_CONVERSION, 'ZALO'],
  [SOCIAL_CONVERSION, 'EMAIL'],
  [SOCIAL_CONVERSION, 'PHONE'],
])('%s refuses an account of type %s', async (call, kind) => {
  // Creates a guest for the row that needs one.
  await callBackend(backend, 'POST /public/register/getAGuestAccount', { body: { deviceId: 'phone-1' } });
  // Name, password and number are all valid, which leaves the account type as the reason for the
  // refusal.
  await verifyPhone(PHONE);
  const token = tokenOf(kind);
  const body = { fullname: 'lan.anh', password: 'matkhau1', phoneNumber: PHONE };
  expect((await callBackend(backend, call, { token, body })).status).toBe(400);
  expect((await profileOf(token)).accountType).toBe(kind);
});
