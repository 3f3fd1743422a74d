/*
 * Tests guest accounts, registration, sign-in and password reset through the backend's endpoints.
 * One-time codes are read from the backend's list of outside messages, where a real user would
 * read a text message or an e-mail. Results are mostly checked by fetching the profile with the
 * returned token, which shows which account that token belongs to.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

const PHONE = '+84903000111';
const EMAIL = 'hang.xom@example.com';
const PASSWORD = 'matkhau1';

let backend: Backend;
const call = (...[endpoint, options]: [string, Parameters<typeof callBackend>[2]?]) =>
  callBackend(backend, endpoint, options);
/**
 * Reads the newest message, so call it before anything else is sent. It throws if there is none.
 */
const lastCode = () => backend.outside.messages.at(-1)!.data!.code;

// A fresh backend per test keeps accounts, codes and messages apart, so tests can reuse the same
// contacts and device id.
beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

/**
 * Goes through the whole registration: request a code, verify it, submit. `more` adds or overrides
 * fields of the submitted body, and `token` goes with that last request alone, as the caller's
 * identity.
 */
async function register(contact: object, more: object = {}, token?: string) {
  await call('POST /public/otp/sendOTPForRegister', { body: contact });
  await call('POST /public/otp/verifyOTP', { body: { ...contact, otp: lastCode() } });
  const body = { ...contact, fullname: 'lan.anh', password: PASSWORD, ...more };
  return call('POST /public/register/pellino', { body, token });
}

it('returns the same guest for an installation, with a new token each time', async () => {
  const guest = () => call('POST /public/register/getAGuestAccount', { body: { deviceId: 'phone-1' } });
  const tokens = [(await guest()).data.token, (await guest()).data.token];
  const profiles = await Promise.all(tokens.map(token => call('GET /private/profile', { token })));

  expect(tokens[0]).not.toBe(tokens[1]);
  expect(profiles[0]!.data).toMatchObject({ id: profiles[1]!.data.id, accountType: 'GUEST' });

  // Signing out ends one token's session; the other token of the same guest must keep working.
  await call('PUT /private/profile/logout', { token: tokens[0] });
  expect(await call('GET /private/profile', { token: tokens[0] })).toMatchObject({ status: 401, responseCode: 401 });
  expect(await call('GET /private/profile/getUserStatus', { token: tokens[1] })).toMatchObject({
    status: 200,
    data: { locales: [], likeCateIds: [] },
  });
});

it.each([
  ['phone number', { phoneNumber: PHONE }, 'PHONE_DUSKLEAF', 'code'],
  ['e-mail address', { email: EMAIL }, 'EMAIL', 'email'],
])('registers by %s and signs in again', async (_, contact, accountType, kind) => {
  const { data } = await register(contact);
  expect((await call('GET /private/profile', { token: data.token })).data).toMatchObject({ accountType, ...contact });
  // An array in toMatchObject must match in length too, so this also proves that exactly one
  // message was sent.
  expect(backend.outside.messages).toMatchObject([{ kind, to: Object.values(contact)[0] }]);

  // The contact now belongs to an account, so no new registration code may be requested for it.
  expect(await call('POST /public/otp/sendOTPForRegister', { body: contact })).toMatchObject({
    status: 400,
    responseCode: 508,
  });
  const signIn = (password: string) => call('POST /public/login/tolvo-login', { body: { ...contact, password } });
  expect((await signIn(PASSWORD)).data).toMatchObject({ isPellinoAccount: true, status: { locales: [] } });
  expect(await signIn('khac')).toMatchObject({ status: 400, responseText: 'Mật khẩu không đúng' });
});

it('refuses to register an unverified address', async () => {
  const contact = { phoneNumber: PHONE };
  const submit = () =>
    call('POST /public/register/pellino', { body: { ...contact, fullname: 'lan.anh', password: PASSWORD } });
  const enter = async (otp: unknown) =>
    (await call('POST /public/otp/verifyOTP', { body: { ...contact, otp } })).data.result;

  await call('POST /public/otp/sendOTPForRegister', { body: contact });
  const code = lastCode();
  // The code is random, so the wrong one is chosen to differ from it: "1111" if the code happens
  // to be "0000", otherwise "0000".
  expect(await enter(code === '0000' ? '1111' : '0000')).toBe(false);
  expect(await submit()).toMatchObject({ status: 400 });

  // Six minutes ahead is past the code's five-minute life.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 6 * 60_000);
  expect(await enter(code)).toBe(false);
  jest.restoreAllMocks();
  // Expiry is a comparison with the clock and deletes nothing, so with the real time restored the
  // same code works.
  expect(await enter(code)).toBe(true);
  expect(await submit()).toMatchObject({ status: 200 });
});

it('turns only the calling guest into the new account', async () => {
  const { token } = (await call('POST /public/register/getAGuestAccount', { body: { deviceId: 'phone-1' } })).data;
  const { id } = (await call('GET /private/profile', { token })).data;

  // The guest's id is sent without the guest's token, so knowing an id must not be enough to take
  // over that account.
  const stranger = await register({ phoneNumber: PHONE }, { guestId: id });
  expect((await call('GET /private/profile', { token: stranger.data.token })).data.id).not.toBe(id);

  // With the guest's own token, the account is converted in place and keeps its id.
  const own = await register({ email: EMAIL }, { guestId: id, fullname: 'minh' }, token);
  expect((await call('GET /private/profile', { token: own.data.token })).data).toMatchObject({ id, fullname: 'minh' });
  // The installation's former guest is now a full account, so the same device id must lead to a
  // new guest.
  const next = (await call('POST /public/register/getAGuestAccount', { body: { deviceId: 'phone-1' } })).data;
  expect((await call('GET /private/profile', { token: next.token })).data.id).not.toBe(id);
});

it('resets a password only with the token issued for the code', async () => {
  await register({ email: EMAIL });
  const reset = (body: object, step = '') => call(`POST /public/login/forgot-password/pellino${step}`, { body });

  expect(await reset({ email: 'ai.do@example.com' })).toMatchObject({ status: 400, responseCode: 405 });
  // The code screen sends an e-mail address as `phoneNumber`.
  await reset({ phoneNumber: EMAIL });
  expect((await reset({ phoneNumber: EMAIL, otpNumber: '' }, '/enter-otp')).data).toEqual({});
  const { tokenResetPassword } = (await reset({ phoneNumber: EMAIL, otpNumber: lastCode() }, '/enter-otp')).data;

  const password = 'matkhau2';
  // The address goes as `email` here, although the code was requested under `phoneNumber`; both
  // must lead to the same verification.
  const create = (token?: string) =>
    reset({ email: EMAIL, password, tokenResetPassword: token }, '/create-new-password');
  expect(await create()).toMatchObject({ status: 400 });
  expect(await create('x')).toMatchObject({ status: 400 });
  expect((await create(tokenResetPassword)).data.token).toBeTruthy();
  // The token was used up by the successful reset, so repeating the request fails.
  expect(await create(tokenResetPassword)).toMatchObject({ status: 400 });
  expect((await call('POST /public/login/email-login', { body: { email: EMAIL, password } })).status).toBe(200);
});
