import type { Backend } from '../../core/backend';
import type { Db, Person } from '../../core/db';
import { hasBlocked } from '../blocks/blocks';
import { notify } from '../notifications/notify';
import { findItems } from '../products/findItems';
import type { Item } from '../products/records';

import type { KeywordAlerts } from './records';

export const currentDistrictId = (person: Person) => person.districts.find(({ isCurrent }) => isCurrent)?.districtId;

/** Alerts apply in the chosen districts that are still saved; failing those, in the current one. */
export function alertsOf(db: Db, person: Person): KeywordAlerts {
  const { keywords = [], districtIds = [] } = db.keywordAlerts.get(person.id) ?? {};
  const chosen = districtIds.filter(id => person.districts.some(({ districtId }) => districtId === id));
  const current = currentDistrictId(person);
  return { keywords, districtIds: chosen.length || !current ? chosen : [current] };
}

/** The first of the user's keywords whose search finds the item. */
function matchingKeyword(db: Db, person: Person, item: Item): string | undefined {
  const { keywords, districtIds } = alertsOf(db, person);
  const watched = [
    ...keywords.flatMap(keyword => districtIds.map(districtId => ({ keyword, districtId }))),
    ...db.savedKeywords.filter(({ personId }) => personId === person.id),
  ];
  return watched.find(({ keyword, districtId = currentDistrictId(person) }) => {
    const district = db.districts.find(({ id }) => id === districtId);
    if (!district || !keyword.trim()) {
      return false;
    }
    const { radius } = person.districts.find(saved => saved.districtId === districtId) ?? district;
    const search = { search: keyword, lat: district.lat, lng: district.lng, toKm: radius };
    // Searching the item alone rules out most keywords cheaply, but only the real search has the last word.
    return findItems({ ...db, items: [item] }, search).length > 0 && findItems(db, search).includes(item);
  })?.keyword;
}

/** Sends one push message to each user who is waiting for such an item. */
export function sendKeywordAlerts(backend: Backend, item: Item): void {
  const { db } = backend;
  for (const person of db.people) {
    const isBlocked = hasBlocked(db, person.id, item.sellerId) || hasBlocked(db, item.sellerId, person.id);
    const keyword = person.id !== item.sellerId && !isBlocked && matchingKeyword(db, person, item)?.trim();
    if (keyword) {
      notify(backend, person.id, {
        kind: 'SEARCH_PRODUCT',
        title: `Có mặt hàng mới cho "${keyword}"`,
        text: `${item.name} vừa được đăng bán gần bạn.`,
        image: item.pictures[0]?.imageName,
        data: { text: keyword },
      });
    }
  }
}
