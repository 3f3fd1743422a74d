import { screen } from '@testing-library/react-native';

import { getCommentsOfProductApi } from '@/services/product/productApis';
import { backend, openedScreens, press, renderScreen } from '@/testing';

import { CommentsPreview } from './CommentsPreview';

const comment = { id: 1, comment: 'Còn không?', userId: 3, createdAt: '' };

test.each([
  [0, true, ['Chạm để viết bình luận']],
  [1, true, ['Xem 1 bình luận']],
  [7, false, ['Xem 7 bình luận', 'Xem tất cả bình luận']],
])('leads to the comments when there are %i', async (commentNumber, last, buttons) => {
  const pageable = { offset: 0, limit: 1, last };
  backend.on(getCommentsOfProductApi, { data: { commentNumber }, dataArray: [comment], pageable });
  await renderScreen(<CommentsPreview productId={7} sellerId={3} />);

  expect(screen.getAllByRole('button', { disabled: false })).toHaveLength(buttons.length);
  await press(buttons.at(-1)!);
  expect(openedScreens()).toEqual([['ViewComments', { productId: 7, sellerId: 3 }]]);
});
