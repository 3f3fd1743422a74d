/*
 * Builds sample groups and threads from two fixed tables, with authors, members, followers, likes
 * and dates drawn at random. A row's position gives its id, counted from 1, and other data relies
 * on that: threads name their group by number, and the rule links are found by searching the
 * thread table for a text. Reordering rows therefore changes ids.
 */
import type { Person } from '../../core/db';
import type { Random } from '../../core/random';
import { photoName } from '../pictures/drawing';

import type { Group, Thread } from './records';

const DAY_MS = 24 * 3600_000;

/**
 * The position fixes the id that threadRows refers to: a thread with group 3 belongs to the third
 * row here.
 */
const groupRows: [title: string, emojis: string[]][] = [
  ['Cây xanh ban công', ['🪴', '🌵']],
  ['Sách cũ chuyền tay', ['📚', '☕']],
  ['Ba mẹ Bình Thạnh', ['🧸', '🍼']],
  ['Đạp xe sáng chủ nhật', ['🚲', '🥤']],
];

/**
 * This rule and the two below are constants because each text is used twice, as a thread's
 * description and as the key by which threadIdOf finds it.
 */
const BUYING_REQUEST_RULES =
  'Quy định về Gợi ý bán đồ: có món hàng xóm đang cần thì bấm "Bán ngay" và chụp ảnh thật. Giá ghi trên gợi ý chỉ để tham khảo.';
const SAFETY_RULE = 'An tâm thanh toán: Morvani giữ tiền đến khi bạn xác nhận. Hàng không đúng cam kết được hoàn tiền.';
const PAYMENT_RULE = 'Điều khoản thanh toán: đặt cọc 5% hoặc trả toàn bộ trong 24 giờ. Quá hạn, đơn hàng sẽ tự huỷ.';

/** The text, the emojis in its photo, and its group's id. */
const threadRows: [description: string, emojis?: string[], group?: number | 'FAQ'][] = [
  ['Nhà mình có mười chậu sen đá con, bà con ghé hẻm 42 lấy về trồng nha. Tưới ít thôi là sống khoẻ!', ['🪴'], 1],
  ['Sáng chủ nhật này ai rảnh qua sân chung cư đổi sách không? Mình đem hai thùng truyện thiếu nhi.', ['📚'], 2],
  ['Có bé nào học bơi ở Yết Kiêu không ạ? Mình muốn rủ đi chung xe cho vui.', undefined, 3],
  ['Chia sẻ kinh nghiệm gặp mặt mua bán: hẹn chỗ sáng, kiểm tra đồ trước, chuyển tiền sau.', ['🤝'], 'FAQ'],
  ['Tiệm sửa đồng hồ nào gần Phú Nhuận còn sửa đồng hồ cót vậy mọi người?', ['🕰️']],
  ['Cung đường 25km qua Thủ Thiêm tuần rồi mát quá. Tuần tới đổi hướng Thanh Đa nhé cả nhà!', ['🚲225'], 4],
  ['Làm sao để tin đăng được duyệt nhanh? Chụp ảnh thật, đủ sáng và viết rõ chỗ trầy xước.', ['📸'], 'FAQ'],
  ['Vừa tìm được chủ của chú mèo mướp đi lạc ở bờ kè. Cảm ơn cả xóm đã chia sẻ!', ['🐈']],
  ['Dọn nhà cuối năm bán được hơn hai chục món, đủ tiền mua chiếc xe đạp cho con. Mẹo là chụp ảnh buổi sáng!', ['🧺']],
  ['Chiều thứ bảy khu mình có phiên chợ đồ cũ ở sân đình, ai có đồ dư thì mang ra góp vui nha.', ['🏮']],
  [BUYING_REQUEST_RULES, ['🛒'], 'FAQ'],
  [SAFETY_RULE, ['🛡️'], 'FAQ'],
  [PAYMENT_RULE, ['🧾'], 'FAQ'],
];

/**
 * Gives the same id that `threads` assigns, index + 1. A text missing from the table gives 0,
 * which no thread has, because findIndex returns -1.
 */
const threadIdOf = (text: string) => threadRows.findIndex(([description]) => description === text) + 1;

/**
 * With the rows as they stand these are 11, 12, 13 and again 12, since the refund rule shares the
 * thread about safe payment.
 */
export const ruleThreadIds = {
  buyingRequestRule: threadIdOf(BUYING_REQUEST_RULES),
  safetyPaymentRule: threadIdOf(SAFETY_RULE),
  paymentProcessRule: threadIdOf(PAYMENT_RULE),
  refundProcessRule: threadIdOf(SAFETY_RULE),
};

/**
 * Membership is drawn separately for each group, so a person may be in several or in none. Dates
 * lie 40 to 400 days back, earlier than the sample threads' dates.
 */
export const groups = (now: Date, people: Person[], random: Random): Group[] =>
  groupRows.map(([title, emojis], index) => ({
    id: index + 1,
    title,
    cover: photoName('beside', index, emojis),
    memberIds: random.some(people, 0.4).map(({ id }) => id),
    createdAt: new Date(now.getTime() - random.between(40, 400) * DAY_MS),
  }));

/**
 * "FAQ" in the group column is not a group: it sets isFaq and leaves groupId undefined. A row
 * without emojis gets no image. Ages run from 0.05 days, which is 72 minutes, to 6 days, so some
 * threads may fall within the 48 hours that routes.ts counts as new and others outside.
 */
export const threads = (now: Date, people: Person[], random: Random): Thread[] =>
  threadRows.map(([description, emojis, group], index) => ({
    id: index + 1,
    authorId: random.pick(people).id,
    groupId: group === 'FAQ' ? undefined : group,
    isFaq: group === 'FAQ',
    description,
    imageNames: emojis ? [photoName('front', index, emojis)] : [],
    followedBy: random.some(people, 0.25).map(({ id }) => id),
    likedBy: random.some(people, 0.3).map(({ id }) => id),
    createdAt: new Date(now.getTime() - random.between(0.05, 6) * DAY_MS),
  }));
