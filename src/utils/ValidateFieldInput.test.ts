/*
 * Runs each validation rule through the exported function and compares the whole result, so a
 * wrong message or an unexpected `typeRegister` fails a case as well. A second test tries the
 * e-mail rule alone on a list of good and a list of bad addresses.
 */
import { type FieldToValidate, ValidateFieldInput } from './ValidateFieldInput';

/**
 * Returns what the callback received. The count is checked right after the call, which also proves
 * that the callback has run once and synchronously.
 */
const validate = (field: FieldToValidate) => {
  const onResult = jest.fn();
  ValidateFieldInput(field, onResult);
  expect(onResult).toHaveBeenCalledTimes(1);
  return onResult.mock.calls[0][0];
};

const PASSWORD_TOO_SHORT = 'Mật khẩu của bạn phải có độ dài ít nhất 6 ký tự.';

// The first three rows fail before their rule is reached: an empty text with a `minLength` of 3 is
// reported as missing, not as too short, and 256 letters as too long, not as a wrong address. The
// last row names no rule and gets the general message.
test.each<[FieldToValidate, object]>([
  [
    { text: '', typeValidate: 'email', minLength: 3 },
    { result: false, message: 'Bạn chưa nhập thông tin' },
  ],
  [
    { text: 'a', typeValidate: 'noEmpty', minLength: 2 },
    { result: false, message: 'Vui lòng nhập 2 kí tự trở lên' },
  ],
  [
    { text: 'a'.repeat(256), typeValidate: 'email', maxLength: 255 },
    { result: false, message: 'Bạn không thể nhập quá 255 kí tự' },
  ],
  [{ text: 'a', typeValidate: 'noEmpty', maxLength: 255 }, { result: true }],
  [
    { text: '0912345678', typeValidate: 'phoneNumber' },
    { result: true, typeRegister: 'phone' },
  ],
  [
    { text: '12', typeValidate: 'phoneNumber' },
    { result: false, typeRegister: 'phone', message: 'Bạn đang nhập sai số điện thoại' },
  ],
  [
    { text: 'lan@', typeValidate: 'email' },
    { result: false, typeRegister: 'mail', message: 'Bạn đang nhập sai email' },
  ],
  [
    { text: '0912345678', typeValidate: 'phoneAndEmail' },
    { result: true, typeRegister: 'phone' },
  ],
  [
    { text: 'lan@example.com', typeValidate: 'phoneAndEmail' },
    { result: true, typeRegister: 'mail' },
  ],
  [
    { text: 'lan', typeValidate: 'phoneAndEmail' },
    { result: false, message: 'Bạn đang nhập sai số điện thoại / email' },
  ],
  [
    { text: '12345', typeValidate: 'password' },
    { result: false, message: PASSWORD_TOO_SHORT },
  ],
  [{ text: '123456', typeValidate: 'password' }, { result: true }],
  [
    { text: '12345', typeValidate: 'passwordConfirm', textConfirm: '12345' },
    { result: false, message: PASSWORD_TOO_SHORT },
  ],
  [
    { text: '123456', typeValidate: 'passwordConfirm', textConfirm: '1234567' },
    { result: false, message: 'Mật khẩu mới của bạn hiện không khớp.' },
  ],
  [{ text: '123456', typeValidate: 'passwordConfirm', textConfirm: '123456' }, { result: true }],
  [{ text: 'a' }, { result: false, message: 'Bạn đang nhập sai' }],
])('%j', (field, expected) => expect(validate(field)).toEqual(expected));

test('accepts only valid e-mail addresses', () => {
  const isEmail = (text: string) => validate({ text, typeValidate: 'email' }).result;
  const addresses = ['lan@example.com', 'Lan.Tran+cho-cu@mail.example.com.vn', "o'neil_1@a-b.io"];
  // The last four: a second @ ends up in the mailbox part, a top-level domain needs two letters,
  // `$` doesn't match before a line break, and 65 characters exceed the mailbox's 64.
  const others = [
    'lan@example',
    'lan tran@example.com',
    '.lan@example.com',
    'lan..tran@example.com',
    'lan@-example.com',
    'lan@example..com',
    'lan@@example.com',
    'lan@example.c',
    'lan@example.com\n',
    `${'a'.repeat(65)}@example.com`,
  ];
  // Filtering leaves the misjudged addresses, so a failure shows which ones they are.
  expect(addresses.filter(text => !isEmail(text))).toEqual([]);
  expect(others.filter(isEmail)).toEqual([]);
});
