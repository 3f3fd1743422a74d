/*
 * Checks the behaviour that `Checkbox` and `RadioButton` get from `ChoiceMark`: which parts can be
 * pressed, which colour wins, and who handles a press when the mark has no handler. The tests find
 * elements by role and accessible name, so they also cover what a screen reader is given.
 */
import { render, screen, userEvent } from '@testing-library/react-native';

import { TouchableDebounce } from '@/components/buttons/TouchableDebounce';
import { wait } from '@/testing';

import { Checkbox } from './Checkbox';
import { RadioButton } from './RadioButton';

// The last column is the expected number of calls after one press on the mark and one on the
// label.
test.each([
  ['checkbox', Checkbox, 1],
  ['radio', RadioButton, 2],
])('%s: the mark is pressable; the label only on a radio button', async (role, Choice, presses) => {
  const onPress = jest.fn();
  const choice = (disabled: boolean) => (
    <Choice disabled={disabled} onPress={onPress}>
      Có giao hàng
    </Choice>
  );
  const pressBoth = async () => {
    const user = userEvent.setup();
    await user.press(screen.getByRole(role, { name: 'Có giao hàng' }));
    await user.press(screen.getByText('Có giao hàng'));
    await wait(100);
  };

  // The disabled case comes first because both cases share one mock: its count must still be zero
  // when the enabled presses begin.
  const { rerender } = render(choice(true));
  await pressBoth();
  expect(onPress).not.toHaveBeenCalled();

  rerender(choice(false));
  await pressBoth();
  expect(onPress).toHaveBeenCalledTimes(presses);
});

// Goes through the colour's precedence: the default when unchecked, `activeColor` when checked,
// and grey once disabled, even though `checked` and `activeColor` are still set.
test('the colour reflects the checked state, and is grey when disabled', () => {
  const { rerender } = render(<RadioButton accessibilityLabel="Có" />);
  expect(screen.getByRole('radio', { checked: false })).toHaveStyle({ borderColor: '#323232', width: 20 });

  rerender(<RadioButton accessibilityLabel="Có" checked activeColor="red" />);
  expect(screen.getByRole('radio', { checked: true })).toHaveStyle({ borderColor: 'red' });

  rerender(<RadioButton accessibilityLabel="Có" checked disabled activeColor="red" />);
  expect(screen.getByRole('radio', { checked: true })).toHaveStyle({ borderColor: '#F1F1F1' });
});

// The inner mark is disabled without `onPress`, so the press reaches the surrounding row, and does
// so exactly once.
test('a mark without onPress lets its row handle the press', async () => {
  const choose = jest.fn();
  render(
    <TouchableDebounce onPress={choose}>
      <RadioButton accessibilityLabel="Chọn" />
    </TouchableDebounce>,
  );
  await userEvent.press(screen.getByRole('radio'));
  await wait(100);
  expect(choose).toHaveBeenCalledTimes(1);
});
