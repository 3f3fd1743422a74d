/*
 * Makes up ratings between the sample people. A first pass draws who rated whom, with stars, text
 * and age; a second numbers the results and adds badges from a generator of its own, so changing
 * the badges leaves the other draws as they were.
 */
import type { Person } from '../../core/db';
import type { Random } from '../../core/random';

import { badges } from './badges';
import type { Rating } from './records';

const HOUR_MS = 3600_000;

/**
 * The undefined entry gives some ratings no text.
 */
const messages = [
  'Đồ đúng như hình, chị bán vui tính.',
  'Hẹn đúng giờ, giao dịch nhanh gọn.',
  'Đồ giữ kỹ, còn được tặng thêm túi đựng.',
  'Mô tả thật, có trầy chỗ nào là nói chỗ đó.',
  'Nhà gần nên qua lấy trong năm phút. Cảm ơn hàng xóm!',
  'Trả lời tin nhắn hơi chậm nhưng đồ rất ổn.',
  'Giá mềm, đồ sạch sẽ thơm tho.',
  undefined,
];

/** Ratings from past sales whose items no longer exist. */
export function ratings(now: Date, people: Person[], random: Random, badgeRandom: Random): Rating[] {
  // The share of raters is drawn for each person, so reputations differ in size, and people never
  // rate themselves. Repeated values make high stars likelier. Adding or moving a draw changes
  // those after it.
  const all = people.flatMap(rated =>
    random
      .some(people, random.between(0.02, 0.35))
      .filter(({ id }) => id !== rated.id)
      .map(rater => ({
        raterId: rater.id,
        raterBought: random.chance(0.7),
        ratedId: rated.id,
        stars: random.pick([5, 5, 5, 5, 4, 4, 3]),
        message: random.pick(messages),
        createdAt: new Date(now.getTime() - random.between(1, 300) * 24 * HOUR_MS),
      })),
  );
  // Only 4 and 5 stars can bring badges; 3 stars get an empty list.
  return all.map((rating, index) => ({
    id: index + 1,
    ...rating,
    badgeIds: rating.stars > 3 ? badgeRandom.some(badges, 0.3).map(({ id }) => id) : [],
  }));
}
