/*
 * Checks the comments preview against a stubbed backend: which buttons it offers for a given
 * count, where they lead, and that it reloads after a comment is written on the screen that it
 * opens.
 */
import { screen } from '@testing-library/react-native';

import { getCommentsOfProductApi, submitACommentOfProductApi } from '@/services/product/productApis';
import { backend, goBack, openedScreens, press, renderScreen, typeText } from '@/testing';

import { ViewComments } from '../ViewComments/ViewComments';

import { CommentsPreview } from './CommentsPreview';

const comment = { id: 1, comment: 'Còn không?', userId: 3, createdAt: '' };

// Each row gives the comment count, whether the answer is the last page, and the labels of the
// buttons expected.
test.each([
  [0, true, ['Chạm để viết bình luận']],
  [1, true, ['Xem 1 bình luận']],
  [7, false, ['Xem 7 bình luận', 'Xem tất cả bình luận']],
])('leads to the comments when there are %i', async (commentNumber, last, buttons) => {
  const pageable = { offset: 0, limit: 1, last };
  backend.on(getCommentsOfProductApi, { data: { commentNumber }, dataArray: [comment], pageable });
  await renderScreen(<CommentsPreview productId={7} sellerId={3} />);

  // Counting the enabled buttons also catches an extra one. The last label is the one pressed, so
  // the third row tests the button that shows all comments.
  expect(screen.getAllByRole('button', { disabled: false })).toHaveLength(buttons.length);
  await press(buttons.at(-1)!);
  expect(openedScreens()).toEqual([['ViewComments', { productId: 7, sellerId: 3 }]]);
});

test('follows what happens to the comments while they are open', async () => {
  const answer = (commentNumber: number) => ({
    data: { commentNumber },
    dataArray: Array(commentNumber).fill(comment),
    pageable: { offset: 0, limit: 1, last: true },
  });
  backend.on(getCommentsOfProductApi, answer(0));
  backend.on(submitACommentOfProductApi, { data: { createdComment: comment } });
  await renderScreen(<CommentsPreview productId={7} />, { screens: { ViewComments: <ViewComments /> } });
  await press('Chạm để viết bình luận');
  typeText('Viết bình luận của bạn', 'Còn không?');
  // Replaced before the comment is sent, so that the reload which follows already finds a count of
  // 1.
  backend.on(getCommentsOfProductApi, answer(1));
  await press('Gửi bình luận');
  await goBack();
  // The preview stayed mounted under `ViewComments`, so the new count can only come from a reload.
  expect(screen.getByText('1 bình luận')).toBeOnTheScreen();
  expect(screen.getByText('Còn không?')).toBeOnTheScreen();
});
