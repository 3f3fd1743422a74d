/*
 * Checks the debounced validation of `InputValidation` from the outside: what is typed, what is
 * reported and which error is shown. The waits are measured against the default delay of 300 ms.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { press, typeText, wait } from '@/testing';

import { InputValidation, type InputValidationHandle } from './InputValidation';

/**
 * Looked up by label, which works because the label is also the input's accessible name.
 */
const field = () => screen.getByLabelText('Giá');
/**
 * Undefined when no alert is rendered, so it serves for both presence and absence of an error.
 */
const error = () => screen.queryByRole('alert')?.props.children;

// The second text arrives after 200 ms and restarts the delay; otherwise a call would come 100 ms
// later, within the 299 ms wait. The rerender in between swaps both the rules and the callback.
test('validates and reports after the debounce, using the latest rules and callback', async () => {
  const earlier = jest.fn();
  const onTextChange = jest.fn();
  const { rerender } = render(<InputValidation label="Giá" onTextChange={earlier} validationType="number" />);

  typeText('Giá', '-');
  await wait(200);
  typeText('Giá', '-5');
  rerender(<InputValidation label="Giá" onTextChange={onTextChange} positiveNumber validationType="number" />);
  await wait(299);
  expect(onTextChange).not.toHaveBeenCalled();
  await wait(1);
  expect(onTextChange.mock.calls).toEqual([['-5']]);
  expect(earlier).not.toHaveBeenCalled();
  expect(error()).toBe(InputValidation.notPositiveNumber);

  typeText('Giá', '5');
  await wait(300);
  expect(error()).toBeUndefined();
});

// Focusing alone must not count as leaving the field empty. After the first blur, emptying the
// text is enough to bring the error.
test('a required field shows an error once left empty, not before', async () => {
  const ref = createRef<InputValidationHandle>();
  render(<InputValidation label="Giá" ref={ref} required />);
  fireEvent(field(), 'focus');
  expect(ref.current?.isValid()).toBe(true);

  typeText('Giá', '5');
  fireEvent(field(), 'blur');
  expect(error()).toBeUndefined();
  await wait(300);
  expect(error()).toBeUndefined();

  typeText('Giá', '');
  await wait(300);
  expect(error()).toBe('Bạn chưa điền đủ thông tin');
  expect(ref.current?.isValid()).toBe(false);
});

// The default text is never typed, so this fails if the field judges by change events alone.
test('a required field with a default value is valid', () => {
  render(<InputValidation defaultValue="5" label="Giá" required />);
  fireEvent(field(), 'focus');
  fireEvent(field(), 'blur');
  expect(error()).toBeUndefined();
});

// "50" is still waiting when the button is pressed, so "5" must stay the single reported text even
// after a second.
test('clearing cancels the pending change and does not call onTextChange', async () => {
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
  typeText('Giá', '5');
  await wait(300);
  typeText('Giá', '50');
  await press('Xoá', { waitMs: 1000 });
  expect(clearTextCallback).toHaveBeenCalledTimes(1);
  expect(onTextChange.mock.calls).toEqual([['5']]);
  expect(error()).toBe('Bạn chưa điền đủ thông tin');
  expect(screen.queryByRole('button', { name: 'Xoá' })).toBeNull();
});
