/*
 * Builds the sample data in order of dependency: districts, people and items first, then the trade
 * between them, and last the rows that refer to that trade. One seeded generator is passed from
 * step to step, and each draw advances it. Reordering the calls that take `random`, or adding a
 * draw to one, therefore changes the random data that comes after it.
 */
import { oldAccounts, people as allPeople } from '../features/accounts/samples';
import { groups, threads } from '../features/community/samples';
import { advertisements } from '../features/feed/samples';
import { districts as allDistricts } from '../features/locale/samples';
import { conversations, notifications } from '../features/notifications/samples';
import { categories } from '../features/products/samples/categories';
import { items as allItems } from '../features/products/samples/sampleItems';

import type { Neighbourhood } from './db';
import { seededRandom } from './random';
import { auctions, follows, likes, offers, ratings } from './trade';

/** A small living neighbourhood, the same at every start but for its dates, which lie before `now`. */
export function neighbourhood(now: Date): Neighbourhood {
  const random = seededRandom(2021);
  const districts = allDistricts();
  // A short name that no district has throws here.
  const districtId = (name: string) => districts.find(({ shortName }) => shortName === name)!.id;
  const people = allPeople(now, districtId, random);
  const items = allItems(now, people, districts, random);
  const trade = {
    likes: likes(items, people, random),
    auctions: auctions(now, items, people, random),
    offers: offers(now, items, people, random),
    follows: follows(people, random),
  };
  // Old accounts join only the finished list of people. The generators above and below get
  // `people` without them, so they have no sample items, trade, groups or threads.
  return {
    districts,
    people: [...people, ...oldAccounts(districtId('Bình Thạnh'))],
    categories: categories(),
    items,
    ...trade,
    ratings: ratings(now, people, random),
    groups: groups(now, people, random),
    threads: threads(now, people, random),
    advertisements: advertisements(),
    conversations: conversations(people, items, trade.likes),
    notifications: notifications(trade.follows),
  };
}
