/*
 * Describes InputTitle through what a user meets: the label that moves between placeholder and
 * floating text, the count of letters left, the border colours, the password toggle, the phone
 * prefix and the split of styles. The field is found by its label, which works wherever the label
 * is drawn.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef, useState } from 'react';
import type { TextInput } from 'react-native';

import { press, typeText } from '@/testing';

import { InputTitle, type InputTitleProps } from './InputTitle';

const field = () => screen.getByLabelText('Mật khẩu');

/**
 * Holds the text, so that typing has an effect. Its own `onChangeText` and `value` come after the
 * spread props.
 */
function Form({ value: initialValue = '', ...others }: InputTitleProps) {
  const [value, setValue] = useState(initialValue);
  return <InputTitle title="Mật khẩu" {...others} onChangeText={setValue} value={value} />;
}

// With a limit of 12, the three letters of "chợ" leave 9. The text keeps the label floating after
// the blur; once it is emptied, the label returns to the placeholder, now without a focus change.
test('the label floats above the text when focused or filled', () => {
  render(<Form isRequire maxLength={12} />);
  expect(field()).toHaveProp('placeholder', 'Mật khẩu*');
  expect(screen.queryByText('Mật khẩu*')).toBeNull();

  fireEvent(field(), 'focus');
  expect(field()).not.toHaveProp('placeholder');
  expect(screen.getByText('Mật khẩu*')).toBeOnTheScreen();

  typeText(field(), 'chợ');
  fireEvent(field(), 'blur');
  expect(screen.getByText('Mật khẩu*')).toBeOnTheScreen();
  expect(screen.getByText('9')).toBeOnTheScreen();

  typeText(field(), '');
  expect(field()).toHaveProp('placeholder', 'Mật khẩu*');
});

// 12 letters against a limit of 5 would give -7; the counter stops at 0.
test('a stored text that is longer than what may be typed leaves no letter to type', () => {
  render(<Form maxLength={5} value="chợ Bà Chiểu" />);
  expect(screen.getByText('0')).toBeOnTheScreen();
});

test('the label of a multiline field floats even when empty', () => {
  render(<Form multiline />);
  expect(field()).not.toHaveProp('placeholder');
  expect(screen.getByText('Mật khẩu')).toBeOnTheScreen();
});

// Each step removes the stronger state to uncover the next: first the error goes, then the focus.
// The caller's blue border loses to both the focus and the verified colour.
test('border colour priority: error, then focus, then verified', () => {
  const { rerender } = render(<Form inValidMessage="Từ 6-12 ký tự" isValid={false} verifyTick />);
  fireEvent(field(), 'focus');
  expect(field()).toHaveStyle({ borderColor: '#EF5B7E' });
  expect(screen.getByRole('alert')).toHaveTextContent('Từ 6-12 ký tự');

  rerender(<Form inValidMessage="Từ 6-12 ký tự" style={{ borderColor: 'blue' }} verifyTick />);
  expect(field()).toHaveStyle({ borderColor: '#323232' });
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByLabelText('Đã xác thực')).toBeOnTheScreen();

  fireEvent(field(), 'blur');
  expect(field()).toHaveStyle({ borderColor: '#00C07B' });
});

test('the password can be revealed, and is hidden again when secureTextEntry is turned back on', async () => {
  const { rerender } = render(<Form secureTextEntry value="chợ cũ" />);
  expect(field()).toHaveProp('secureTextEntry', true);

  await press('Hiện mật khẩu', { waitMs: 0 });
  expect(field()).toHaveProp('secureTextEntry', false);
  // A revealed password is still a password, so the keyboard must not capitalise or correct it.
  expect(field()).toHaveProp('autoCapitalize', 'none');
  expect(field()).toHaveProp('autoCorrect', false);
  await press('Ẩn mật khẩu', { waitMs: 0 });
  expect(field()).toHaveProp('secureTextEntry', true);

  // The password is left revealed while `secureTextEntry` goes off and on again, which must not
  // bring it back readable.
  await press('Hiện mật khẩu', { waitMs: 0 });
  rerender(<Form value="chợ cũ" />);
  rerender(<Form secureTextEntry value="chợ cũ" />);
  expect(field()).toHaveProp('secureTextEntry', true);
});

test('a phone number is shown after the country code, which is not part of the value', () => {
  render(<Form mask="vn-phone-code" style={{ paddingLeft: 4 }} value="0912345678" />);
  // Tests run no real layout, so the prefix's width is reported by hand: 70 plus the caller's
  // padding of 4 gives 74.
  fireEvent(screen.getByText('+84 -'), 'layout', { nativeEvent: { layout: { width: 70 } } });
  expect(field()).toHaveStyle({ paddingLeft: 74 });
  expect(field()).toHaveProp('value', '0912345678');

  // An empty field drops the prefix, and the padding goes back to the caller's 4.
  typeText(field(), '');
  expect(screen.queryByText('+84 -')).toBeNull();
  expect(field()).toHaveStyle({ paddingLeft: 4 });
});

// The margin must land on the wrapper alone, and the colour and height on the input. The ref
// points at something that can be focused.
test('layout styles go to the wrapper, the rest to the input', () => {
  const ref = createRef<TextInput>();
  render(<Form ref={ref} style={{ backgroundColor: 'white', height: 96, marginTop: 8 }} testID="box" />);
  expect(field()).toHaveStyle({ backgroundColor: 'white', height: 96 });
  expect(field()).not.toHaveStyle({ marginTop: 8 });
  expect(screen.root).toHaveStyle({ marginTop: 8 });
  expect(screen.root).not.toHaveStyle({ backgroundColor: 'white' });
  expect(ref.current?.focus).toBeDefined();
});
