/*
 * Checks when `TouchableDebounce` lets a press through. The first tests cover one control's own
 * lock: repeated taps, a handler that throws, `noDebounce` and `loading`. The last group gives
 * presses a place and covers the guard across controls, where a second tap lands on something that
 * the first one uncovered. The waits add up from step to step, so changing one shifts the later
 * checks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';

import { Text } from '@/components/text/Text';
import { press, touchAt, wait } from '@/testing';

import { TouchableDebounce, type TouchableDebounceProps } from './TouchableDebounce';

const control = (props: TouchableDebounceProps) => (
  <TouchableDebounce {...props}>
    <Text>Gửi</Text>
  </TouchableDebounce>
);

const button = () => screen.getByRole('button');

test('a double tap fires once, even with a re-render in between', async () => {
  const onPress = jest.fn();
  const { rerender } = render(control({ onPress }));

  await press([button(), button()], { waitMs: 100 });
  expect(onPress).toHaveBeenCalledTimes(1);

  // The lock is kept in a ref and survives the render, so the new handler is held back too.
  const nextOnPress = jest.fn();
  rerender(control({ onPress: nextOnPress }));
  await press(button(), { waitMs: 100 });
  expect(nextOnPress).not.toHaveBeenCalled();

  // 100 + 100 + 400 = 600 ms after the first tap, past the default interval of 500.
  await wait(400);
  await press(button(), { waitMs: 100 });
  expect(nextOnPress).toHaveBeenCalledTimes(1);
});

test('unlocks after a handler that throws', async () => {
  const onPress = jest.fn(() => {
    throw new Error('Hỏng');
  });
  render(control({ onPress, interval: 1000 }));

  await expect(press(button())).rejects.toThrow('Hỏng');
  await press(button(), { waitMs: 800 });
  expect(onPress).toHaveBeenCalledTimes(1);

  // Together with the 800 ms above this reaches the interval of 1000. The lock opens although the
  // handler threw, because its timer is started in a `finally`.
  await wait(200);
  await expect(press(button())).rejects.toThrow('Hỏng');
  expect(onPress).toHaveBeenCalledTimes(2);
});

test('with noDebounce every press fires immediately, except while loading', async () => {
  const onPress = jest.fn();
  const { rerender } = render(control({ onPress, noDebounce: true }));
  await press([button(), button()], { waitMs: 0 });
  expect(onPress).toHaveBeenCalledTimes(2);

  rerender(control({ onPress, noDebounce: true, loading: true }));
  await press(button(), { waitMs: 0 });
  expect(onPress).toHaveBeenCalledTimes(2);
  expect(screen.queryByText('Gửi')).toBeNull();
});

describe('a press within 500 ms in the same place', () => {
  // The names in the order of their presses. `show` empties the list before it renders a new
  // sheet.
  const pressed: string[] = [];

  /** "Xong" makes way for the other two, as a closing sheet does. */
  function Sheet({ noDebounce }: Pick<TouchableDebounceProps, 'noDebounce'>) {
    const [isOpen, setOpen] = useState(true);
    // Keyed by name, so the uncovered buttons are new controls with locks of their own. A press
    // that they miss can't be put down to the lock of "Xong".
    const control = (name: string, onPress?: () => void) => (
      <TouchableDebounce
        key={name}
        noDebounce={noDebounce}
        onPress={() => {
          pressed.push(name);
          onPress?.();
        }}
      >
        <Text>{name}</Text>
      </TouchableDebounce>
    );
    return isOpen ? control('Xong', () => setOpen(false)) : [control('Đăng bán'), control('Xoá')];
  }

  const show = (noDebounce = false) => {
    pressed.length = 0;
    render(<Sheet noDebounce={noDebounce} />);
  };

  test.each([false, true])('never reaches what the first one has uncovered (noDebounce: %s)', async noDebounce => {
    show(noDebounce);
    await press('Xong', { at: [200, 600], waitMs: 200 });
    // 12 to the right and 6 higher still counts as the same place, and 200 ms is within the 500.
    await press('Đăng bán', { at: [212, 594], waitMs: 250 });
    expect(pressed).toEqual(['Xong']);

    // 200 + 250 + 50 = 500 ms after the first press, when the place is free again.
    await wait(50);
    await press('Đăng bán', { at: [212, 594] });
    expect(pressed).toEqual(['Xong', 'Đăng bán']);
  });

  test('leaves alone a press elsewhere, and one without a place', async () => {
    show();
    await press('Xong', { at: [200, 600], waitMs: 100 });
    // 48 higher counts as elsewhere, so this fires although only 100 ms have passed.
    await press('Xoá', { at: [200, 552], waitMs: 100 });
    await press('Đăng bán', { waitMs: 100 });
    expect(pressed).toEqual(['Xong', 'Xoá', 'Đăng bán']);
  });

  test('never reaches a touchable of gesture-handler, which is told no place', async () => {
    const [first, second] = [jest.fn(), jest.fn()];
    render(
      <>
        {control({ onPress: first, accessibilityLabel: 'Xong' })}
        <TouchableDebounce usingGHTouchableOpacity onPress={second}>
          <Text>Trả giá</Text>
        </TouchableDebounce>
      </>,
    );
    // The press itself brings no place, so a touch start is fired first to give one.
    const pressSecond = () => {
      fireEvent(screen.getByText('Trả giá'), 'touchStart', touchAt([200, 600]));
      return press(screen.getByText('Trả giá'));
    };
    await press('Xong', { at: [200, 600], waitMs: 300 });
    await pressSecond();
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);

    await pressSecond();
    // One call, with undefined: under `usingGHTouchableOpacity` the component keeps the event from
    // the handler.
    expect(second.mock.calls).toEqual([[undefined]]);
  });

  test('is up to the control that took the first one', async () => {
    const onPress = jest.fn();
    render(control({ onPress, noDebounce: true }));
    // The guard across controls lets a second tap on the same control pass. Only the control's own
    // lock could stop it, and `noDebounce` never sets that.
    await press([button(), button()], { at: [100, 100], waitMs: 0 });
    expect(onPress).toHaveBeenCalledTimes(2);
  });
});
