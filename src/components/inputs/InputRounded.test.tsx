/*
 * Follows one search field through empty, focused, filled, cleared and blurred states, checking
 * its padding, border and clear button.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { press, typeText } from '@/testing';

import { InputRounded } from './InputRounded';

/**
 * Stores the text, as the field is controlled; otherwise clearing would change nothing.
 */
function Search() {
  const [value, setValue] = useState('');
  return <InputRounded onChangeText={setValue} placeholder="Tìm" type="search" value={value} />;
}

const field = () => screen.getByLabelText('Tìm');
const clearButton = () => screen.queryByRole('button', { name: 'Xoá' });

test('pads the text for the search icon, and shows a clear button while focused', async () => {
  render(<Search />);
  expect(field()).toHaveStyle({ borderColor: 'transparent', paddingLeft: 48 });

  fireEvent(field(), 'focus');
  expect(field()).toHaveStyle({ borderColor: '#323232', paddingHorizontal: 16 });
  expect(field()).not.toHaveStyle({ paddingLeft: 48 });
  expect(clearButton()).toBeNull();

  // No blur is fired before the second text, so the field stays focused after clearing.
  typeText(field(), 'ghế gỗ');
  await press(clearButton()!, { waitMs: 100 });
  expect(field()).toHaveProp('value', '');
  expect(clearButton()).toBeNull();

  typeText(field(), 'bàn');
  // Filled but unfocused, the field shows neither the clear button nor the search icon.
  fireEvent(field(), 'blur');
  expect(clearButton()).toBeNull();
  expect(field()).not.toHaveStyle({ paddingLeft: 48 });
});
