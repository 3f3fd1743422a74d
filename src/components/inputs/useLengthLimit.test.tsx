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
/** The platform cuts the text at the field's own limit. */
const limit = () => field().props.maxLength;

test.each([
  ['', 'một hai ba bốn', 'một hai ba'],
  ['ab|yz', 'một hai ba', 'abmột hayz'],
  ['', '123456789😀', '123456789'],
])('into "%s" a pasted "%s" leaves "%s", and is reported', (text, pasted, kept) => {
  const [before, after = ''] = text.split('|') as [string, string?];
  render(<Form initial={before + after} />);
  const room = limit() - before.length - after.length;
  typeText(field(), before + pasted.slice(0, room) + after);
  expect(screen.getByTestId('value')).toHaveTextContent(kept);
  expect(toasts()).toEqual([TOO_LONG]);
});

test('a full field takes no letter more, but reports a longer text in the place of a selection', () => {
  render(<Form initial="123456789" />);
  expect(limit()).toBe(LIMIT);
  typeText(field(), '1234567890');
  expect([limit(), toasts()]).toEqual([LIMIT, []]);

  fireEvent(field(), 'selectionChange', { nativeEvent: { selection: { start: 0, end: 10 } } });
  typeText(field(), 'abcdefghijk'.slice(0, limit()));
  expect(screen.getByTestId('value')).toHaveTextContent('abcdefghij');
  expect(toasts()).toEqual([TOO_LONG]);
});
