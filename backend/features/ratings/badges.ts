/*
 * Defines the badges that ratings can carry. Ratings store their ids, which follow the list order,
 * so new badges belong at the end.
 */
import { photoName } from '../pictures/drawing';

const GREY_ROOM = 5;
const YELLOW_ROOM = 6;

export const badges = (
  [
    ['Thân thiện', '😊'],
    ['Đúng giờ', '⏰'],
    ['Trả lời nhanh', '⚡'],
    ['Trung thực', '🤝'],
    ['Giá hợp lý', '💰'],
    ['Chu đáo', '🎁'],
  ] as const
).map(([name, emoji], index) => ({
  id: index + 1,
  name,
  normalPicture: photoName('icon', GREY_ROOM, [`${emoji}g`]),
  selectedPicture: photoName('icon', YELLOW_ROOM, [emoji]),
}));
