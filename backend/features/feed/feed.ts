/*
 * Builds the records that the home feed shows between items: advertisements and cards for threads,
 * groups, sellers and an event. feedExtras creates the cards and pairs them with advertisements,
 * then interleaveExtras spreads that list over the items, so a record's position among the extras
 * decides how far down it appears. Cards are computed from the database on each call, and the
 * viewer may be undefined for a visitor.
 */
import type { AdRecord, CommunityCardRecord, CommunityCardType, FeedRecord } from '@/models/FeedBlock';

import type { Backend } from '../../core/backend';
import type { Person } from '../../core/db';
import type { Thread } from '../community/records';
import { avatarsOf, isNews, personById } from '../community/threads';
import type { Place } from '../locale/places';
import { pictureUrl } from '../pictures/links';
import { categoryPath } from '../products/categoryPath';
import { itemRecord } from '../products/itemRecord';
import type { Item } from '../products/records';
import { ratingOf, tradesOf } from '../ratings/reputation';

import type { Advertisement } from './records';

/**
 * URLSearchParams encodes the name, which may contain spaces and accented letters.
 */
export const groupLink = ({ url }: Backend, { id, name }: Advertisement) =>
  `${url}/ads?${new URLSearchParams({ id: String(id), name })}`;

function adRecord(backend: Backend, ad: Advertisement): AdRecord {
  const { id, name, layoutFormat, picture, categoryIds, toPrice } = ad;
  // Needs at least one category id. Only the first is resolved, and the result is used only when
  // it is the sole one, for the search payload.
  const category = categoryPath(backend.db.categories, categoryIds[0]!);
  return {
    type: 'ADS',
    id,
    layoutFormat,
    advertisingName: name,
    thumbImage: pictureUrl(backend, picture, 'lg'),
    dynamicLink: groupLink(backend, ad),
    ...(categoryIds.length > 1
      ? { adType: 'PICK_ADS', adId: id }
      : { adType: 'SEARCH_ADS', payload2: { category, toPrice } }),
  };
}

const THREAD_CARD_TYPES: CommunityCardType[] = [
  'THREAD_CREATE',
  'THREAD_LIKE',
  'THREAD_NEW',
  'THREAD_COMMENT',
  'THREAD_BEST',
];

/**
 * The card type comes from the thread's position, not from its activity: indexes 0 to 4 take the
 * five types in turn and index 5 starts again with THREAD_CREATE. An FAQ thread ignores its index.
 */
function threadCard(backend: Backend, thread: Thread, index: number): CommunityCardRecord {
  const { id, authorId, groupId, description, createdAt, imageNames, followedBy, isFaq } = thread;
  const author = personById(backend.db, authorId);
  return {
    type: isFaq ? 'THREAD_ADMIN' : THREAD_CARD_TYPES[index % THREAD_CARD_TYPES.length]!,
    data: {
      id,
      userId: authorId,
      fullname: author?.fullname,
      avatar: pictureUrl(backend, author?.avatar),
      description,
      createdAt,
      imageNames,
      members: followedBy.length,
      memberAvatars: avatarsOf(backend, followedBy),
      groupId,
      groupTitle: backend.db.groups.find(group => group.id === groupId)?.title,
    },
  };
}

/** Suggests a group that the viewer hasn't joined, with its members from the viewer's district. */
function groupCard(backend: Backend, viewer?: Person): CommunityCardRecord[] {
  const { groups, people } = backend.db;
  // A visitor gets the first group. A viewer who has joined every group gets no card, and the
  // empty array then adds nothing to the feed.
  const group = groups.find(({ memberIds }) => !viewer || !memberIds.includes(viewer.id));
  if (!group) return [];
  const { id, title, cover, createdAt, memberIds } = group;
  const home = viewer?.districts.find(({ isCurrent }) => isCurrent)?.districtId;
  // Without a current district nobody matches, and the friend fields are left out. With three
  // matches, the first gives friendName and friendNumber is 2, the number of others.
  const friends = people.filter(person => home && person.homeDistrictId === home && memberIds.includes(person.id));
  const data = {
    id,
    title,
    cover: pictureUrl(backend, cover),
    createdAt,
    memberNumber: memberIds.length,
    memberAvatars: avatarsOf(backend, memberIds),
    ...(friends.length && {
      friendName: friends[0]!.fullname,
      friendNumber: friends.length - 1,
      friendAvatars: avatarsOf(
        backend,
        friends.map(friend => friend.id),
      ),
    }),
  };
  return [{ type: 'GROUP_BEST', data }];
}

/** The most rated sellers, whether or not the viewer follows them. */
function neighborCard(backend: Backend, viewer?: Person): CommunityCardRecord {
  const { db } = backend;
  // Filtering and mapping create a new array, so the sort below doesn't reorder db.people.
  const neighbors = db.people
    .filter(({ id }) => id !== viewer?.id)
    .map(({ id, fullname, avatar }) => {
      const { rating, numberOfRating } = ratingOf(db, id);
      return {
        id,
        fullname,
        avatar: pictureUrl(backend, avatar),
        rating,
        ratingNumber: numberOfRating,
        ...tradesOf(db, id),
      };
    })
    .sort((one, other) => other.ratingNumber - one.ratingNumber);
  return { type: 'NEIGHBOR', data: { id: 1, neighbors: neighbors.slice(0, 8) } };
}

const eventCard = (backend: Backend): CommunityCardRecord => ({
  type: 'EVENT',
  data: {
    id: 1,
    cover: pictureUrl(backend, 'banner-auction.jpg', 'lg'),
    payload: { action: 'BIDDING_LIST_SCREEN' },
  },
});

export const adRecords = (backend: Backend) => backend.db.advertisements.map(ad => adRecord(backend, ad));

/** Alternates advertisements and community cards. */
export function feedExtras(backend: Backend, viewer?: Person): FeedRecord[] {
  const threadCards = backend.db.threads.filter(isNews).map((thread, index) => threadCard(backend, thread, index));
  // Shows one card of each type before repeating a type.
  const firstOfType = threadCards.filter(card => card === threadCards.find(({ type }) => type === card.type));
  // The set keeps the first occurrence of each card object, so the cards in firstOfType come first
  // and aren't repeated. With no news threads, firstThread is undefined.
  const [firstThread, ...otherThreads] = new Set([...firstOfType, ...threadCards]);
  const cards = [
    neighborCard(backend, viewer),
    firstThread,
    eventCard(backend),
    ...groupCard(backend, viewer),
    ...otherThreads,
  ];
  const ads = adRecords(backend);
  // Puts the advertisement with the same index before each card. Missing advertisements, or a
  // missing firstThread, are filtered out, and advertisements beyond the number of cards aren't
  // shown.
  return cards.flatMap((card, index) => [ads[index], card]).filter(record => record !== undefined);
}

const FIRST_EXTRA_INDEX = 4;
const ITEMS_PER_EXTRA = 7;

/** Inserts the extras between the items at a fixed interval. */
export function interleaveExtras(backend: Backend, items: Item[], extras: FeedRecord[], from?: Place): FeedRecord[] {
  return items.flatMap((item, index) => {
    // Only whole slots receive an extra: item indexes 4, 11 and 18 give slots 0, 1 and 2, while
    // index 5 gives 1/7. The extra follows its item, so a list of fewer than five items shows
    // none, and extras past the last slot are dropped.
    const slot = (index - FIRST_EXTRA_INDEX) / ITEMS_PER_EXTRA;
    const extra = Number.isInteger(slot) ? extras[slot] : undefined;
    return extra ? [itemRecord(backend, item, from), extra] : [itemRecord(backend, item, from)];
  });
}
