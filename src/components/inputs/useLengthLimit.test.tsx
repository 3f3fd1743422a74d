/*
 * Exercises the length limit of `TextInputWrapFont` through a small controlled form. Pastes are
 * cut at the `maxLength` that the field currently passes on, as a platform would do, and the tests
 * then compare the kept value, the toasts and that limit. The limit can differ from the one the
 * form asks for, so it is read again at each step.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Text } from 'react-native';

import { toasts, typeText } from '@/testing';

import { TextInputWrapFont } from './TextInputWrapFont';

const LIMIT = 10;
const TOO_LONG = 'Nội dung quá dài nên chỉ giữ lại 10 ký tự';

function Form({ initial = '' }) {
  const [value, setValue] = useState(initial);
  return (
    <>
      <TextInputWrapFont accessibilityLabel="Tin" maxLength={LIMIT} value={value} onChangeText={setValue} />
      <Text testID="value">{value}</Text>
    </>
  );
}

const field = () => screen.getByLabelText('Tin');
const limit = () => field().props.maxLength;

/** Pastes as the platform does, which cuts the text at the field's own limit, but never within an emoji. */
function paste(pasted: string, before = '', after = '') {
  // The text around the paste uses up part of the limit. The replacement drops the first half of
  // an emoji whose second half was cut off.
  const fitting = pasted.slice(0, limit() - before.length - after.length).replace(/[\uD800-\uDBFF]$/, '');
  typeText(field(), before + fitting + after);
}

// "|" marks where the paste goes. "ab" and "yz" leave room for 6 of the 10 characters, hence "một
// ha". The emoji takes two units, so after nine digits it would end at 11 and is dropped whole.
test.each([
  ['', 'một hai ba bốn', 'một hai ba'],
  ['ab|yz', 'một hai ba', 'abmột hayz'],
  ['', '123456789😀', '123456789'],
  ['', '1234567890😀', '1234567890'],
])('into "%s" a pasted "%s" leaves "%s", and is reported', (text, pasted, kept) => {
  const [before, after = ''] = text.split('|') as [string, string?];
  render(<Form initial={before + after} />);
  paste(pasted, before, after);
  expect(screen.getByTestId('value')).toHaveTextContent(kept);
  expect(toasts()).toEqual([TOO_LONG]);
});

test('a full field takes no letter more, but reports a longer text in the place of a selection', () => {
  render(<Form initial="123456789" />);
  expect(limit()).toBe(LIMIT);
  typeText(field(), '1234567890');
  expect([limit(), toasts()]).toEqual([LIMIT, []]);

  // With all the text selected, the paste replaces it. `paste` cuts at the field's limit, so the
  // eleventh letter arrives only if that limit is now above 10.
  fireEvent(field(), 'selectionChange', { nativeEvent: { selection: { start: 0, end: 10 } } });
  paste('abcdefghijk');
  expect(screen.getByTestId('value')).toHaveTextContent('abcdefghij');
  expect(toasts()).toEqual([TOO_LONG]);
});

test('a stored text that is longer than what may be typed stays whole and can be edited until it is emptied', () => {
  render(<Form initial="chợ Bà Chiểu" />);
  // The stored text has 12 characters, which become the limit in place of 10.
  expect(limit()).toBe(12);
  // Shortening the text to 6 characters must not lower the limit, as the second text needs all 12
  // again.
  for (const text of ['chợ Bà', 'chợ Bà Điểm!']) {
    typeText(field(), text);
    expect(screen.getByTestId('value')).toHaveTextContent(text);
  }
  // Once emptied, the field is back to 10, so the same text no longer fits whole.
  typeText(field(), '');
  paste('chợ Bà Chiểu');
  expect(screen.getByTestId('value')).toHaveTextContent('chợ Bà Chi');
});

test.each([
  ['an uncontrolled field', <TextInputWrapFont key="" accessibilityLabel="Tin" maxLength={LIMIT} />],
  [
    'a full field with styled text',
    <TextInputWrapFont key="" accessibilityLabel="Tin" maxLength={LIMIT} value="1234567890">
      <Text>1234567890</Text>
    </TextInputWrapFont>,
  ],
])('%s, which would go on showing what is too much, takes no more than its limit', (_, element) => {
  // The same selection as in the full field above must leave the limit at 10 here.
  render(element);
  fireEvent(field(), 'selectionChange', { nativeEvent: { selection: { start: 0, end: 10 } } });
  expect(limit()).toBe(LIMIT);
});
