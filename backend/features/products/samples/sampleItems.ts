import { CateIds } from '@/models/categoryIds';
import { PRODUCT_STATUS, type ProductStatus } from '@/models/ProductStatus';

import type { Person } from '../../../core/db';
import type { Random } from '../../../core/random';
import { voices } from '../../accounts/samples';
import { FIRST_SHOE_SIZE } from '../../content/appConfig';
import type { District } from '../../locale/records';
import { photoName, type ViewName } from '../../pictures/drawing';
import { tuneCount } from '../../uploads/tunes';
import { conditions, shippings } from '../options';
import type { Item } from '../records';

import { babies, vehicles } from './family';
import { clothes, shoes } from './fashion';
import { furniture, housewares } from './home';
import { books, others } from './leisure';
import { computers, electronics, phones } from './phones';
import type { Row } from './row';

const DAY = 24 * 3600_000;
/** So that two cameras of one seller don't look the same. */
const ROOMS_IN_A_HOME = 3;

const rows: Row[] = [
  ...phones,
  ...electronics,
  ...computers,
  ...clothes,
  ...shoes,
  ...furniture,
  ...housewares,
  ...babies,
  ...vehicles,
  ...books,
  ...others,
];

/** What one lays down to take its photo. */
const lyingThings = [
  '👔 👕 👖 🧥 🩳 👗 👚 🥻 👘 🧣 🧤 🧢 🥋 🩱 👙 🧦 📿 💍 🕶️ 👓 👒 👛 👝 🪭 🩴',
  '📕 📗 📘 📙 📖 📚 📒 📔 📓 🖊️ 🗺️ 🎼 📐 🖌️ 🖍️ 🎨 🖼️ 🧩 🪁 🧵 🧶 🎯 🧭 🪈',
  '🔌 ⌚ 📱 💿 💾 ⌨️ 🥢 🥄 🔪 🔧 🪛 🪚 🔨 ✂️ 🏸 🏓 🎾 🥽 🤿',
].flatMap(signs => signs.split(' '));

function takePhotos(things: string[], room: number, random: Random): Item['pictures'] {
  const thing = things[0]!;
  const isLying = lyingThings.some(sign => thing.startsWith(sign));
  const alone: ViewName[] = isLying ? ['front', 'near', 'far', 'turned'] : ['front', 'near', 'far'];
  const cover = things.length > 1 ? 'beside' : random.pick(alone.filter(view => view !== 'near'));
  const more = random.some(alone, 0.7).filter(view => view !== cover);
  return [cover, ...more].map(view => ({
    imageName: photoName(view, room, view === 'beside' ? things : [thing], isLying),
    takenByMorvani: random.chance(0.4),
  }));
}

/**
 * Who could have written these words, so that no student sells his grandchildren's toys;
 * of these, whoever deals in such things.
 */
function sellersOf([, , , , categoryId, words]: Row, people: Person[]) {
  const says = (pattern: RegExp) => pattern.test(words);
  const isFor = (gender: number) => [3, 12].some(top => Math.floor(categoryId / 100) === top * 100 + gender);
  const isHusband = says(/(^|\s)(vợ(?! chồng)|bố bỉm)/i);
  const isWife = says(/(^|\s)((?<!vợ )chồng|bú mẹ|ngủ với mẹ)/i);
  const isParent = says(/con mình|con trai|con gái|con nhỏ|hai đứa|bé nhà mình|em bé|nhóc nhà/i);
  const isYoung = isParent || says(/bú mẹ|ngủ với mẹ|ra trường|đồ án|đậu rồi|công ty|thầy mình|xả stress/i);
  const able = people.filter(person => {
    const voice = voices.get(person.fullname)!;
    if ((isHusband || isWife || isParent) && !voice.isParent) return false;
    if (isYoung && voice.isOld) return false;
    if (isHusband || isWife || isParent) return isHusband ? voice.isMan : !isWife || !voice.isMan;
    return isFor(1) ? voice.isMan : !isFor(2) || !voice.isMan;
  });
  const keen = able.filter(({ fullname }) => voices.get(fullname)!.deals.includes(categoryId));
  return keen.length ? keen : able;
}

/** What has become of some: of every forty items these. */
const fates = new Map<number, ProductStatus>([
  [5, PRODUCT_STATUS.DA_BAN],
  [18, PRODUCT_STATUS.DA_BAN],
  [29, PRODUCT_STATUS.DA_BAN_VA_CHUA_CHON_NGUOI_MUA],
  [11, PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET],
  [34, PRODUCT_STATUS.BI_TU_CHOI],
  [23, PRODUCT_STATUS.NGUNG_BAN],
  [38, PRODUCT_STATUS.MISSING_PROOF],
]);

const shoeSize = (size: number) => ({ id: size - FIRST_SHOE_SIZE + 1, name: String(size) });
const named = (name: string | number | undefined) => (name === undefined ? undefined : { name: String(name) });

export function items(now: Date, people: Person[], districts: District[], random: Random): Item[] {
  // People sell from home: all that one of them sells lies within a few steps.
  const homes = new Map(
    people.map(({ id, homeDistrictId }) => {
      const { lat, lng } = districts.find(district => district.id === homeDistrictId)!;
      return [id, { lat: lat + random.between(-0.011, 0.011), lng: lng + random.between(-0.011, 0.011) }];
    }),
  );
  const sample = rows.map((row, index): Omit<Item, 'id'> => {
    const [things, name, price, condition, categoryId, description, { was, brand, size, cm, selling } = {}] = row;
    const seller = random.pick(sellersOf(row, people));
    const home = homes.get(seller.id)!;
    const age = 0.002 + 110 * random.next() ** 2.6;
    const statusId = (selling ? undefined : fates.get(index % 40)) ?? PRODUCT_STATUS.DANG_BAN;
    const isShoe = Math.floor(categoryId / 10000) === CateIds.SHOSES;
    return {
      sellerId: seller.id,
      name,
      description,
      price: price * 1000,
      regularPrice: was && was * 1000,
      categoryId,
      appendInfo: {
        condition: { id: condition, name: conditions[condition - 1]!.name },
        ship: random.chance(0.45) ? shippings : shippings.slice(0, 1),
        brand: named(brand),
        size: size === undefined ? undefined : shoeSize(size),
        authentic: isShoe ? { id: 4, name: 'Không rõ' } : undefined,
        height: named(cm?.[0]),
        width: named(cm?.[1]),
        length: named(cm?.[2]),
      },
      pictures: takePhotos(things.split(' '), seller.id + (index % ROOMS_IN_A_HOME), random),
      audioUrl: index % 20 === 2 ? `/sounds/tune-${index % tuneCount}` : undefined,
      sellingType: selling ?? 'PRIVATE',
      statusId,
      rejectedReason: statusId === PRODUCT_STATUS.BI_TU_CHOI ? 'Ảnh chưa cho thấy rõ tình trạng mặt hàng.' : undefined,
      negotiable: random.chance(0.7),
      districtId: seller.homeDistrictId!,
      lat: home.lat + random.between(-0.0006, 0.0006),
      lng: home.lng + random.between(-0.0006, 0.0006),
      views: Math.round(3 + Math.sqrt(age) * random.between(4, 45)),
      upvotedBy: random.some(people, random.between(0, 0.2)).map(({ id }) => id),
      downvotedBy: [],
      createdAt: new Date(now.getTime() - age * DAY),
    };
  });
  return sample
    .sort((one, other) => one.createdAt.getTime() - other.createdAt.getTime())
    .map((item, index) => ({ ...item, id: index + 1 }));
}
