/*
 * Builds sample comments for items from ready-made conversations. For each item that qualifies,
 * `exchangesAbout` collects the conversations that fit it, a random share of them is picked and
 * shuffled, and each is given to one random neighbour. The texts are then spread over the time
 * since the item was created. All choices draw on the one `random` passed in, so an added or
 * removed draw shifts those after it.
 */
import { CateIds } from '@/models/categoryIds';
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Person } from '../../core/db';
import type { Random } from '../../core/random';
import type { Item } from '../products/records';

import type { ItemComment } from './records';

/** A neighbour's comment, then replies by the seller and that neighbour in turn. */
type Exchange = string[];

/**
 * The position of a text decides its author: first, third and so on are the neighbour's, second,
 * fourth and so on the seller's. A text added in the middle would swap the speakers after it.
 */
const aboutAnything: Exchange[] = [
  [
    'Cuối tuần mình ghé xem trực tiếp được không bạn?',
    'Được nha, sáng thứ bảy mình ở nhà.',
    'Tầm 9 giờ có sớm quá không?',
    '9 giờ vừa đẹp. Nhà trong hẻm, xe máy vào tận cửa.',
    'Mình chuyển khoản hay đưa tiền mặt tiện hơn?',
    'Sao cũng được, bạn xem ưng rồi hẵng trả, không cần cọc.',
    'Vậy chốt nha, mình nhắn riêng xin địa chỉ.',
    'Ok bạn, tới đầu hẻm gọi mình ra đón.',
  ],
  ['Ảnh này chụp gần đây hả bạn?', 'Mình chụp ngay hôm đăng đó, ánh sáng tự nhiên, không chỉnh màu.'],
  [
    'Giữ giúp mình tới chiều mai được không?',
    'Mình không dám hứa, ai tới trước mình ưu tiên nha.',
    'Dạ, mình ráng qua sớm.',
  ],
  ['Mình từng mua đồ của nhà này rồi, mô tả sao thì đồ y vậy. Mọi người yên tâm.', 'Cảm ơn hàng xóm nhiều nha!'],
  ['Sau 7 giờ tối có ai ở nhà không bạn? Mình đi làm về trễ.', 'Có nha, trước 9 giờ là được.'],
  ['Nhìn ưng quá, để mình hỏi ý cả nhà đã.'],
  ['Lưu lại đây, lãnh lương xong mà còn là mình lấy 😄'],
  ['Ở ngay gần nhà mình luôn, tiện ghê.'],
];

const aboutDevices: Exchange[] = [
  [
    'Máy đã từng sửa hay thay linh kiện gì chưa bạn?',
    'Có gì mình ghi hết trong mô tả rồi, bạn dẫn thợ tới kiểm tra cũng được.',
  ],
  ['Qua lấy có cho dùng thử không ạ?', 'Thoải mái bạn ơi, thử tới khi nào yên tâm thì thôi.'],
];

const aboutClothes: Exchange[] = [
  ['Mình qua thử được không? Sợ không vừa.', 'Được chứ, không vừa thì thôi, không sao hết.'],
  ['Màu ngoài đời có giống trong hình không bạn?', 'Giống tới chín phần, ngoài nắng nhìn sáng hơn chút.'],
];

/**
 * The keys are compared with a category id divided by 10,000, as `exchangesAbout` does it.
 */
const byCategory: Record<number, Exchange[]> = {
  [CateIds.MOBILES]: aboutDevices,
  [CateIds.ELECTONICS]: aboutDevices,
  [CateIds.IT_EQUIPMENTS]: aboutDevices,
  [CateIds.FASHIONS]: aboutClothes,
  [CateIds.SHOSES]: aboutClothes,
  [CateIds.BOOKS]: [
    ['Bên trong có ghi chú hay gạch chân nhiều không bạn?', 'Bạn nhắn riêng, mình chụp vài trang cho xem nha.'],
  ],
  [CateIds.FURNITURES]: [
    ['Món này chở xe máy được không hay phải kêu ba gác?', 'Bạn ghé coi rồi tính, đầu hẻm có chú ba gác quen.'],
  ],
  [CateIds.BABY_STUFFS]: [
    ['Đồ đã vệ sinh chưa bạn? Bé nhà mình hay dị ứng.', 'Mình làm sạch kỹ rồi mới cất, bạn yên tâm.'],
  ],
  [CateIds.VIHICLE]: [
    ['Cho mình qua thử trước rồi mới quyết được không?', 'Được bạn, hẻm nhà mình rộng, thử thoải mái.'],
  ],
};

/** The exchanges whose answers agree with the item. */
function exchangesAbout({ categoryId, negotiable, sellingType, appendInfo }: Item): Exchange[] {
  // Without shipping data this is undefined, and the seller's answer is then that they don't
  // deliver.
  const delivers = appendInfo.ship?.some(({ id }) => id === 2);
  const aboutPrice = [
    'Bớt chút tiền xăng được không bạn?',
    negotiable ? 'Bạn cứ bấm trả giá, hợp lý là mình để liền.' : 'Giá này mình để sát rồi, bạn thông cảm nha.',
  ];
  // Dividing by 10,000 and rounding down turns a category id such as 70,012 into 7, the key to
  // look up. A category without its own conversations adds none. The price conversation is added
  // just for 'PRIVATE' items, with an answer that follows `negotiable`.
  return [
    ...aboutAnything,
    ...(byCategory[Math.floor(categoryId / 10_000)] ?? []),
    [
      'Có giao tận nơi không bạn?',
      delivers ? 'Có nha, gần thì mình chạy qua luôn.' : 'Mình không đi giao được, bạn ghé lấy giúp nha.',
    ],
    ...(sellingType === 'PRIVATE' ? [aboutPrice] : []),
  ];
}

/** Some items have no comments, most a few, and some more than a page. */
const SHARES_OF_EXCHANGES = [0, 0.2, 0.3, 0.4, 0.9];
/**
 * Twelve minutes, the longest gap between two texts of one conversation.
 */
const REPLY_DELAY_MS = 12 * 60_000;

export function itemComments(items: Item[], people: Person[], now: Date, random: Random): ItemComment[] {
  const comments: ItemComment[] = [];
  for (const item of items.filter(({ statusId }) => statusId >= PRODUCT_STATUS.DANG_BAN)) {
    // The seller must not ask about their own item or vote on its comments.
    const others = people.filter(({ id }) => id !== item.sellerId);
    // Each picked conversation gets one random number and is sorted by it, which shuffles them.
    // Drawing the number once keeps the comparisons consistent during the sort.
    const exchanges = random
      .some(exchangesAbout(item), random.pick(SHARES_OF_EXCHANGES))
      .map(exchange => ({ exchange, order: random.next() }))
      .sort((one, other) => one.order - other.order)
      .map(({ exchange }) => exchange);
    // Adding one to the number of texts keeps the last one before `now`. An item ten days old with
    // nine texts has an interval of one day, so the ninth comes on day nine at the latest.
    const intervalMs = (+now - +item.createdAt) / (exchanges.flat().length + 1);
    let time = +item.createdAt;

    for (const exchange of exchanges) {
      const neighbour = random.pick(others);
      // Ids are the array length plus one, so this is the id that the conversation's first text is
      // about to get. With six comments stored, the texts become 7, 8 and 9, and 8 and 9 have
      // parent 7.
      const parentId = comments.length + 1;
      // `time` grows with each text and carries over to the next conversation, so an item's
      // comments are stored oldest first. A first text waits a full interval; a reply waits twelve
      // minutes, or the interval when that is shorter.
      exchange.forEach((text, turn) =>
        comments.push({
          id: comments.length + 1,
          itemId: item.id,
          parentId: turn ? parentId : undefined,
          authorId: turn % 2 ? item.sellerId : neighbour.id,
          text,
          votes: Object.fromEntries(random.some(others, 0.03).map(({ id }) => [id, 'UP' as const])),
          createdAt: new Date((time += turn ? Math.min(intervalMs, REPLY_DELAY_MS) : intervalMs)),
        }),
      );
    }
  }
  return comments;
}
