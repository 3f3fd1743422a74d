/*
 * Checks that vote bars for one item stay in step and that they show what the server answers.
 * Votes are pressed on real buttons against a fake backend, and the outcome is read from the
 * accessibility labels.
 */
import { screen } from '@testing-library/react-native';

import { withItemMarks } from '@/hooks/product/itemMarks';
import { completeDetail, type ContentProductDetailModel, type ProductDetailModel } from '@/models/products';
import { upvoteAProductApi } from '@/services/product/productApis';
import { backend, perform, press, renderScreen } from '@/testing';

import { ProductVoteBar } from './ProductVoteBar';

/**
 * A chosen button is named 'Bỏ bình chọn lên' instead, so the number of matches tells how many
 * bars show no upvote.
 */
const upButtons = (name: string) => screen.getAllByRole('button', { name });

test("an item's page and its voice card show one vote, which a newer record replaces", async () => {
  // One record lacks `vote` and the other has null; both mean that no vote is cast.
  await renderScreen(
    <>
      <ProductVoteBar product={{ id: 7, votes: 2 }} />
      <ProductVoteBar product={{ id: 7, votes: 2, vote: null }} />
    </>,
  );
  backend.on(upvoteAProductApi, { data: { votes: 3, vote: 'UP' } });
  await press(upButtons('Bình chọn lên')[0]!);
  expect(upButtons('Bỏ bình chọn lên')).toHaveLength(2);
  expect(screen.getAllByLabelText('3 điểm bình chọn')).toHaveLength(2);

  // A record loaded later wins over the mark left by the press: 3 with an upvote becomes 5 with a
  // downvote in both bars.
  const product = { id: 7, votes: 5, vote: 'DOWN' } as ContentProductDetailModel;
  await perform(withItemMarks(async () => completeDetail({ product } as ProductDetailModel)));
  expect(upButtons('Bình chọn lên')).toHaveLength(2);
  expect(screen.getAllByLabelText('5 điểm bình chọn')).toHaveLength(2);
});

test('a vote that was cast elsewhere, and so taken back by the press, shows as none', async () => {
  await renderScreen(<ProductVoteBar product={{ id: 7, votes: 2 }} />);
  // The press asks for an upvote, yet the answer lowers the score from 2 to 1 and clears the vote.
  backend.on(upvoteAProductApi, { data: { votes: 1, vote: null } });
  await press('Bình chọn lên');
  expect(screen.getByLabelText('1 điểm bình chọn')).toBeOnTheScreen();
  expect(upButtons('Bình chọn lên')).toHaveLength(1);
});
