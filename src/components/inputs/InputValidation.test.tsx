import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { InputValidation, type InputValidationHandle } from './InputValidation';

const field = () => screen.getByLabelText('Giá');
const error = () => screen.queryByRole('alert')?.props.children;
const type = (text: string) => fireEvent.changeText(field(), text);
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a text is checked and reported once typing pauses, by the rules and to the listener of that moment', () => {
  const earlier = jest.fn();
  const onTextChange = jest.fn();
  const { rerender } = render(<InputValidation label="Giá" onTextChange={earlier} validationType="number" />);

  type('-');
  wait(200);
  type('-5');
  rerender(<InputValidation label="Giá" onTextChange={onTextChange} positiveNumber validationType="number" />);
  wait(299);
  expect(onTextChange).not.toHaveBeenCalled();
  wait(1);
  expect(onTextChange.mock.calls).toEqual([['-5']]);
  expect(earlier).not.toHaveBeenCalled();
  expect(error()).toBe(InputValidation.notPositiveNumber);

  type('5');
  wait(300);
  expect(error()).toBeUndefined();
});

test('a required field complains when it is left empty, not before', () => {
  const ref = createRef<InputValidationHandle>();
  render(<InputValidation label="Giá" ref={ref} required />);
  fireEvent(field(), 'focus');
  expect(ref.current?.isValid()).toBe(true);

  type('5');
  fireEvent(field(), 'blur');
  expect(error()).toBeUndefined();
  wait(300);
  expect(error()).toBeUndefined();

  type('');
  wait(300);
  expect(error()).toBe('Bạn chưa điền đủ thông tin');
  expect(ref.current?.isValid()).toBe(false);
});

test('a required field that starts with a text is not empty', () => {
  render(<InputValidation defaultValue="5" label="Giá" required />);
  fireEvent(field(), 'focus');
  fireEvent(field(), 'blur');
  expect(error()).toBeUndefined();
});

test('clearing drops what was being typed and reports nothing', () => {
  const onTextChange = jest.fn();
  const clearTextCallback = jest.fn();
  render(
    <InputValidation
      clearTextCallback={clearTextCallback}
      hasClearIcon
      label="Giá"
      onTextChange={onTextChange}
      required
    />,
  );
  type('5');
  wait(300);
  type('50');
  fireEvent.press(screen.getByRole('button', { name: 'Xoá' }));
  wait(1000);
  expect(clearTextCallback).toHaveBeenCalledTimes(1);
  expect(onTextChange.mock.calls).toEqual([['5']]);
  expect(error()).toBe('Bạn chưa điền đủ thông tin');
  expect(screen.queryByRole('button', { name: 'Xoá' })).toBeNull();
});
