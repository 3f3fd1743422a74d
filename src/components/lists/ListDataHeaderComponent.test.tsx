import { render, screen } from '@testing-library/react-native';

import { press } from '@/testing';

import { ListDataHeaderComponent, type ListDataRow } from './ListDataHeaderComponent';

const rows: ListDataRow[] = [
  { id: 'NONE', title: 'Cài đặt', noteNumber: 0 },
  { id: 'FEW', title: 'Từ khóa', noteNumber: 9 },
  { id: 'MANY', title: 'Bạn bè', noteNumber: 10 },
  { id: 'HELP', title: 'Trợ giúp', type: 'HELP', noteNumber: 4 },
  { id: 'BIDDING', title: 'Đấu giá', type: 'BIDDING', noteNumber: 4 },
];

test('shows the counts of each kind of row', () => {
  const list = (feedback: number, bidding: number) => (
    <ListDataHeaderComponent
      childList={rows}
      onPressedItem={jest.fn()}
      feedbackUnreadNumber={feedback}
      biddingCartNumber={bidding}
    />
  );
  const counts = () => screen.queryAllByText(/^\d+\+?$/).map(text => String(text.props.children));

  const { rerender } = render(list(3, 12));
  expect(counts()).toEqual(['9', '9+', '12']);
  expect(screen.getAllByLabelText('Có phản hồi chưa đọc')).toHaveLength(1);

  rerender(list(0, 0));
  expect(counts()).toEqual(['9', '9+']);
  expect(screen.queryByLabelText('Có phản hồi chưa đọc')).toBeNull();
});

test('passes the pressed row to onPressedItem, debounced except for the bidding row', async () => {
  const onPressedItem = jest.fn();
  render(<ListDataHeaderComponent childList={rows} onPressedItem={onPressedItem} />);
  for (const title of ['Bạn bè', 'Bạn bè', 'Đấu giá', 'Đấu giá']) {
    await press(screen.getByText(title), { waitMs: 20 });
  }
  expect(onPressedItem.mock.calls.map(([row]) => row)).toEqual([rows[2], rows[4], rows[4]]);
});
