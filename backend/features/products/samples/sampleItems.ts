/*
 * Turns the hand-written rows into complete sample items: it finds a seller who fits the
 * description, then adds photos, a status, a location, an age and some votes. The seller comes
 * early, because the location and the photos' background depend on who it is. A row's position
 * matters as well: it decides the status, the background and which items have a recording. Ids are
 * given out at the very end, once the items are in order of age.
 */
import { CateIds } from '@/models/categoryIds';
import { PRODUCT_STATUS, type ProductStatus } from '@/models/ProductStatus';

import type { Person } from '../../../core/db';
import type { Random } from '../../../core/random';
import { sellerTraits } from '../../accounts/samples';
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

const DAY_MS = 24 * 3600_000;
/** Varies the background, so that a seller's similar items don't look identical. */
const ROOMS_PER_SELLER = 3;

/**
 * Adding or moving a row shifts the index of those after it, and with it their status, background
 * and recording.
 */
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

/** Objects that are photographed lying flat. */
const flatEmojis = [
  '👔 👕 👖 🧥 🩳 👗 👚 🥻 👘 🧣 🧤 🧢 🥋 🩱 👙 🧦 📿 💍 🕶️ 👓 👒 👛 👝 🪭 🩴',
  '📕 📗 📘 📙 📖 📚 📒 📔 📓 🖊️ 🗺️ 🎼 📐 🖌️ 🖍️ 🎨 🖼️ 🧩 🪁 🧵 🧶 🎯 🧭 🪈',
  '🔌 ⌚ 📱 💿 💾 ⌨️ 🥢 🥄 🔪 🔧 🪛 🪚 🔨 ✂️ 🏸 🏓 🎾 🥽 🤿',
].flatMap(line => line.split(' '));

/**
 * Two emojis make a cover that shows both side by side; the other photos show only the first. A
 * single object's cover is never the close-up. The cover's view is removed from the rest, so no
 * view occurs twice.
 */
function takePhotos(emojis: string[], room: number, random: Random): Item['pictures'] {
  const emoji = emojis[0]!;
  // Comparing the beginning lets an emoji match even when modifier characters follow it.
  const isLying = flatEmojis.some(flatEmoji => emoji.startsWith(flatEmoji));
  const singleViews: ViewName[] = isLying ? ['front', 'near', 'far', 'turned'] : ['front', 'near', 'far'];
  const cover = emojis.length > 1 ? 'beside' : random.pick(singleViews.filter(view => view !== 'near'));
  const otherViews = random.some(singleViews, 0.7).filter(view => view !== cover);
  return [cover, ...otherViews].map(view => ({
    imageName: photoName(view, room, view === 'beside' ? emojis : [emoji], isLying),
    takenByMorvani: random.chance(0.4),
  }));
}

/**
 * Each tag is added when its pattern occurs in the description: "còn hộp" adds #fullbox.
 */
const hashtags = {
  '#chuyennha': /(chuyển|dọn) (nhà|trọ)/i,
  '#baohanh': /bảo hành/i,
  '#fullbox': /(đủ|còn|nguyên) hộp/i,
};

const withHashtags = (description: string) =>
  [description, ...Object.entries(hashtags).flatMap(([tag, topic]) => (topic.test(description) ? tag : []))].join(' ');

/** The users whose age, gender and family fit the description. */
function plausibleSellers([, , , , categoryId, description]: Row, people: Person[]) {
  const mentions = (pattern: RegExp) => pattern.test(description);
  // Gender 1 matches category ids 30100 to 30199 and 120100 to 120199, and gender 2 those from
  // 30200 and 120200.
  const isFor = (gender: number) => [3, 12].some(top => Math.floor(categoryId / 100) === top * 100 + gender);
  // Someone who mentions a wife is taken to be a husband, but "vợ chồng" means a couple and says
  // nothing about the seller. The next pattern excludes it in the same way.
  const isHusband = mentions(/(^|\s)(vợ(?! chồng)|bố bỉm)/i);
  const isWife = mentions(/(^|\s)((?<!vợ )chồng|bú mẹ|ngủ với mẹ)/i);
  const isParent = mentions(/con mình|con trai|con gái|con nhỏ|hai đứa|bé nhà mình|em bé|nhóc nhà/i);
  const isYoung = isParent || mentions(/bú mẹ|ngủ với mẹ|ra trường|đồ án|đậu rồi|công ty|thầy mình|xả stress/i);
  return people.filter(person => {
    // Everyone in the list needs an entry in the traits under their full name.
    const traits = sellerTraits.get(person.fullname)!;
    if ((isHusband || isWife || isParent) && !traits.isParent) return false;
    if (isYoung && traits.isOld) return false;
    // Family words outweigh the category: a husband may sell women's clothes. A text that only
    // mentions children fits parents of either gender.
    if (isHusband || isWife || isParent) return isHusband ? traits.isMan : !isWife || !traits.isMan;
    return isFor(1) ? traits.isMan : !isFor(2) || !traits.isMan;
  });
}

/** Prefers those who sell in the item's category. */
function likelySellers([, , , , categoryId]: Row, plausible: Person[]) {
  // When no plausible seller specialises in the category, all plausible ones stay in the draw.
  const specialists = plausible.filter(({ fullname }) => sellerTraits.get(fullname)!.categoryIds.includes(categoryId));
  return specialists.length ? specialists : plausible;
}

/** Statuses other than "on sale", by row index modulo 40. */
const statusByIndex = new Map<number, ProductStatus>([
  [5, PRODUCT_STATUS.DA_BAN],
  [18, PRODUCT_STATUS.DA_BAN],
  [29, PRODUCT_STATUS.DA_BAN_VA_CHUA_CHON_NGUOI_MUA],
  [11, PRODUCT_STATUS.DANG_DUOC_KIEM_DUYET],
  [34, PRODUCT_STATUS.BI_TU_CHOI],
  [23, PRODUCT_STATUS.NGUNG_BAN],
  [38, PRODUCT_STATUS.MISSING_PROOF],
]);

/**
 * Ids start at 1 for the first shoe size, and the search by size relies on this numbering.
 */
const shoeSize = (size: number) => ({ id: size - FIRST_SHOE_SIZE + 1, name: String(size) });
const named = (name: string | number | undefined) => (name === undefined ? undefined : { name: String(name) });

export function items(now: Date, people: Person[], districts: District[], random: Random): Item[] {
  // Each seller's items are clustered around one home location.
  const homes = new Map(
    people.map(({ id, homeDistrictId }) => {
      // A home lies within 0.011 degrees of its district's point, about 1.2 km in latitude. Items
      // then stay within 0.0006 degrees of the home, about 70 m. Every person needs a known home
      // district, even one who sells nothing.
      const { lat, lng } = districts.find(district => district.id === homeDistrictId)!;
      return [id, { lat: lat + random.between(-0.011, 0.011), lng: lng + random.between(-0.011, 0.011) }];
    }),
  );
  // The first account sells one item of every status and selling type, so that all of an owner's views can be tried.
  const firstAccount = people[0]!;
  // Remembers which combinations of status and selling type the first account already sells.
  const kindsOwned = new Set<string>();
  const sample = rows.map((row, index): Omit<Item, 'id'> => {
    const [emojis, name, price, condition, categoryId, description, { was, brand, size, cm, selling } = {}] = row;
    // Auctions and public offers are always on sale. A fixed-price row's index decides its status:
    // row 45 gives 45 % 40 = 5, which is sold.
    const statusId = (selling ? undefined : statusByIndex.get(index % 40)) ?? PRODUCT_STATUS.DANG_BAN;
    const kind = `${statusId} ${selling}`;
    const plausible = plausibleSellers(row, people);
    const likely = random.pick(likelySellers(row, plausible));
    // The first account takes the first row of each kind that it could plausibly sell, even
    // outside its usual categories. Later rows go to the drawn seller.
    const seller = !kindsOwned.has(kind) && plausible.includes(firstAccount) ? firstAccount : likely;
    if (seller === firstAccount) kindsOwned.add(kind);
    const home = homes.get(seller.id)!;
    // The power favours recent items: a draw of 0.5 gives about 18 days, not 55. The constant
    // keeps even the newest about three minutes old.
    const ageDays = 0.002 + 110 * random.next() ** 2.6;
    const isShoe = Math.floor(categoryId / 10000) === CateIds.SHOSES;
    return {
      sellerId: seller.id,
      name,
      description: withHashtags(description),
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
      pictures: takePhotos(emojis.split(' '), seller.id + (index % ROOMS_PER_SELLER), random).map(picture =>
        statusId === PRODUCT_STATUS.MISSING_PROOF ? { ...picture, takenByMorvani: false } : picture,
      ),
      audioUrl: index % 20 === 2 ? `/sounds/tune-${index % tuneCount}` : undefined,
      sellingType: selling ?? 'PRIVATE',
      statusId,
      rejectedReason: statusId === PRODUCT_STATUS.BI_TU_CHOI ? 'Ảnh chưa cho thấy rõ tình trạng mặt hàng.' : undefined,
      negotiable: random.chance(0.7),
      districtId: seller.homeDistrictId!,
      lat: home.lat + random.between(-0.0006, 0.0006),
      lng: home.lng + random.between(-0.0006, 0.0006),
      views: Math.round(3 + Math.sqrt(ageDays) * random.between(4, 45)),
      upvotedBy: random.some(people, random.between(0, 0.2)).map(({ id }) => id),
      downvotedBy: [],
      createdAt: new Date(now.getTime() - ageDays * DAY_MS),
    };
  });
  // Sorting before numbering makes a higher id mean a newer item, with ids running from 1 without
  // gaps.
  return sample
    .sort((one, other) => one.createdAt.getTime() - other.createdAt.getTime())
    .map((item, index) => ({ ...item, id: index + 1 }));
}
