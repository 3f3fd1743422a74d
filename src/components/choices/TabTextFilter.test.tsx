/*
 * Checks that the active chip is found by comparing ids strictly and that a tap passes on the id
 * of its chip.
 */
import { render, screen } from '@testing-library/react-native';

import { press } from '@/testing';

import { TabTextFilter } from './TabTextFilter';

test('a chip is active only on a strict id match, and a tap reports its id immediately', async () => {
  const data = [
    { id: 0, name: 'Tất cả' },
    { id: 1, name: 'Đã bán' },
  ];
  const onChange = jest.fn();
  const { rerender } = render(<TabTextFilter data={data} onChangeTabText={onChange} />);
  // Without idTabActive the component falls back to the string '0', which is not the number 0.
  expect(screen.queryByRole('tab', { selected: true })).toBeNull();

  await press('Đã bán', { waitMs: 0 });
  expect(onChange).toHaveBeenCalledWith(1);

  rerender(<TabTextFilter data={data} idTabActive={1} onChangeTabText={onChange} />);
  expect(screen.getByRole('tab', { selected: true })).toHaveTextContent('Đã bán');
});
