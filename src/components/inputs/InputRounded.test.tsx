import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { InputRounded } from './InputRounded';

function Search() {
  const [value, setValue] = useState('');
  return <InputRounded onChangeText={setValue} placeholder="Tìm" type="search" value={value} />;
}

const field = () => screen.getByLabelText('Tìm');
const clearButton = () => screen.queryByRole('button', { name: 'Xoá' });

test('the text moves aside for the magnifying glass, and can be cleared while it is typed', () => {
  jest.useFakeTimers();
  render(<Search />);
  expect(field()).toHaveStyle({ borderColor: 'transparent', paddingLeft: 48 });

  fireEvent(field(), 'focus');
  expect(field()).toHaveStyle({ borderColor: '#323232', paddingHorizontal: 16 });
  expect(field()).not.toHaveStyle({ paddingLeft: 48 });
  expect(clearButton()).toBeNull();

  fireEvent.changeText(field(), 'ghế gỗ');
  fireEvent.press(clearButton()!);
  act(() => jest.advanceTimersByTime(100));
  expect(field()).toHaveProp('value', '');
  expect(clearButton()).toBeNull();

  fireEvent.changeText(field(), 'bàn');
  fireEvent(field(), 'blur');
  expect(clearButton()).toBeNull();
  expect(field()).not.toHaveStyle({ paddingLeft: 48 });
  jest.useRealTimers();
});
