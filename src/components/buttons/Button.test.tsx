/*
 * Checks `Button` and the header buttons by what a user or a screen reader gets: presses,
 * accessible names and the resolved styles. The style table lays each row's props over a common
 * title and handler, and compares just the style keys that the row names.
 */
import { render, screen } from '@testing-library/react-native';

import { press } from '@/testing';

import { Back } from './Back';
import { Button, type ButtonProps } from './Button';
import { Close } from './Close';

const button = () => screen.getByRole('button');

test('a loading button keeps its accessible name and stays pressable, unless disabled', async () => {
  const onPress = jest.fn();
  const { rerender } = render(<Button title="Gửi" loading disabled onPress={onPress} />);
  // Being busy doesn't block a press by itself, so here it is `disabled` that has to stop it.
  await press(screen.getByRole('button', { name: 'Gửi', busy: true }));
  expect(onPress).not.toHaveBeenCalled();

  rerender(<Button title="Gửi" loading onPress={onPress} />);
  await press(screen.getByRole('button', { name: 'Gửi', busy: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
  // The spinner has replaced the title, so the name found above must come from the accessibility
  // label.
  expect(screen.queryByText('Gửi')).toBeNull();
});

// Later style layers win: the height of 44 in `buttonStyle` beats the `height` prop of 40, and
// `disabledStyle` beats `buttonStyle`. A key expected as undefined must not be set at all.
test.each<[Partial<ButtonProps>, object]>([
  [{}, { backgroundColor: '#FFDD30', borderRadius: 24, height: 48 }],
  [{ buttonColor: 'green', disabled: true }, { backgroundColor: '#F1F1F1' }],
  [
    { buttonColor: 'green', type: 'clear' },
    { backgroundColor: undefined, borderWidth: undefined },
  ],
  [
    { type: 'outline', disabled: true },
    { backgroundColor: undefined, borderColor: '#999999', borderWidth: 1 },
  ],
  [
    { height: 40, buttonStyle: { height: 44, borderRadius: 8 } },
    { borderRadius: 8, height: 44 },
  ],
  [
    { disabled: true, buttonStyle: { backgroundColor: 'red' }, disabledStyle: { backgroundColor: 'blue' } },
    { backgroundColor: 'blue' },
  ],
])('container style for %p', (props, style) => {
  render(<Button title="Gửi" onPress={jest.fn()} {...props} />);
  expect(button()).toHaveStyle(style);
});

test('only the string "32" makes the title small', () => {
  render(
    <>
      <Button title="Chữ" height="32" />
      <Button title="Số" height={32} />
    </>,
  );
  // Both buttons are 32 high, but the number fails the strict comparison with "32" and keeps the
  // normal title.
  expect(screen.getByText('Chữ')).toHaveStyle({ fontSize: 12, lineHeight: 18 });
  expect(screen.getByText('Số')).toHaveStyle({ fontSize: 14, lineHeight: 22 });
});

test.each([
  [<Back onPress={jest.fn()} />, 'Quay lại'],
  [<Close onPress={jest.fn()} />, 'Đóng'],
  [<Back title="Trang chủ" onPress={jest.fn()} />, 'Trang chủ'],
])('a fixed-icon button is labelled by its action, or by its title', (element, name) => {
  render(element);
  expect(button()).toHaveAccessibleName(name);
});
