/*
 * Turns the sample texts into threads, comments and saved threads. Threads are added in a fixed
 * order, which determines their ids; their talks are collected as drafts that point to their
 * parent as an object, and comments are numbered only at the end, when all dates are known. The
 * people, districts, groups, items and auctions must already be in db, because authors, areas,
 * groups and auction threads are looked up there. Whether a thread has an area decides between
 * votes and likes, and between pseudonyms and full names.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import type { Db, Person } from '../../../core/db';
import type { Random } from '../../../core/random';
import { neighbours } from '../../accounts/samples';
import { photoName, type ViewName } from '../../pictures/drawing';
import { anonymousIdOf, anonymousNameOf } from '../anonymity';
import type { SavedThread, Thread, ThreadComment, Vote } from '../records';

import { anonymousThreads, longTalks, longThread } from './anonymous';
import { faqThreads, groupThreads } from './ordinary';
import { type SampleThread, smallTalk, type Talk } from './talks';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
/** One-thousandth of a degree is about 100 m. */
const SPREAD_DEGREES = 0.01;
const SINGLE_VIEWS: ViewName[] = ['front', 'near', 'far'];

/**
 * Each auction's thread gets a random selection of these. In the first line of each talk a
 * commenter speaks, and unmarked answers on odd turns come from the seller.
 */
const auctionTalks: Talk[] = [
  ['Món này còn giấy tờ không bạn?', 'Còn đủ nha, mình chụp thêm trong phần hình.'],
  ['Ai đang dẫn đầu nhường mình với 😅', '+ Nhường sao được, mình canh ba ngày rồi.'],
  ['Xem trực tiếp trước khi đấu được không ạ?', 'Được bạn, nhắn mình hẹn giờ.'],
  ['Giá này vẫn còn hời đó mọi người.'],
];

const photosOf = ({ photos = [] }: SampleThread, threadId: number) =>
  photos.map((emojis, index) => {
    // Several emojis are shown side by side, while a single one changes its view with its
    // position. Photos of one plant, one cactus and both together thus become "front", "near" and
    // "beside".
    const view = emojis.length > 1 ? 'beside' : SINGLE_VIEWS[index % SINGLE_VIEWS.length]!;
    return photoName(view, threadId + index, emojis);
  });

/**
 * A draft has no id yet, because ids must ascend by date across all threads. Until then a reply
 * refers to its parent by object.
 */
interface Draft extends Omit<ThreadComment, 'id' | 'parentId'> {
  parent?: Draft;
}

/** Threads with their comments, written by random neighbours unless a sample names its author. */
export function sampleThreads(db: Db, now: Date, official: Person, random: Random) {
  const people = neighbours(db);
  const threads: Thread[] = [];
  const drafts: Draft[] = [];
  const idsOf = (some: Person[]) => some.map(({ id }) => id);
  // Gives a record from voter id to vote, in which about 85 % are "UP". The probability says how
  // many of the people vote at all.
  const votes = (probability: number) =>
    Object.fromEntries(
      random.some(people, probability).map(({ id }) => [id, random.chance(0.85) ? 'UP' : ('DOWN' as Vote)]),
    );

  // In an anonymous thread the mention carries the pseudonym and the matching anonymous id, since
  // the full name in the text would reveal who had written.
  const mentionIn = (thread: Thread, { id, fullname }: Person) =>
    thread.area ? `@[${anonymousNameOf(thread, id)}](${anonymousIdOf(thread, id)}) ` : `@[${fullname}](${id}) `;

  // The first item that the person currently has on sale, or undefined, in which case the comment
  // simply has no item.
  const itemOf = ({ id }: Person) =>
    db.items.find(({ sellerId, statusId }) => sellerId === id && statusId === PRODUCT_STATUS.DANG_BAN);

  // Plays one talk between the thread's author and a random commenter, who speaks first. Lines on
  // even turns belong to the commenter, on odd turns to the author, unless a leading "+" hands the
  // line to somebody else. `startsAt` is the time of the first line in milliseconds.
  function addTalk(thread: Thread, author: Person, talk: Talk, startsAt: number) {
    const commenter = random.pick(people.filter(each => each !== author));
    const others = people.filter(each => each !== author && each !== commenter);
    let time = startsAt;
    let previous = author;
    let parent: Draft | undefined;
    talk.forEach((line, turn) => {
      const inTurn = turn % 2 ? author : commenter;
      // Leaving out the previous speaker keeps two "+" lines in a row from having the same author.
      // The turn still counts, so after a "+" on turn 1 the commenter continues on turn 2.
      const speaker = line.startsWith('+') ? random.pick(others.filter(each => each !== previous)) : inTurn;
      // Splits off the markers, which must come in the order "+ ", "@ ", text, " [attachment]".
      // For example, "+ Có gánh chè của dì Tư! [🍧]" gives the plain sentence and the attachment
      // "🍧", which becomes a photo; "[item]" attaches something the speaker sells. Since each
      // marker is optional and the text may be anything, the pattern matches any line.
      const [, , mention, text = '', attached] = /^(\+ )?(@ )?(.*?)(?: \[(.+)\])?$/s.exec(line)!;
      const comment: Draft = {
        threadId: thread.id,
        parent,
        authorId: speaker.id,
        text: (mention ? mentionIn(thread, previous) : '') + text,
        ...(attached === 'item'
          ? { itemId: itemOf(speaker)?.id }
          : attached && { imageName: photoName('front', turn, [attached]) }),
        likedBy: thread.area ? [] : idsOf(random.some(people, 0.06)),
        votes: thread.area ? votes(0.06) : {},
        createdAt: new Date(Math.min(time, +now - MINUTE_MS)),
      };
      // The date was capped at one minute before now, because a long talk that starts late would
      // otherwise run into the future.
      drafts.push(comment);
      // The first comment of the talk stays the parent of all later ones, so replies are never
      // nested. It has no parent itself, as this runs after its draft was made.
      parent ??= comment;
      previous = speaker;
      time += random.between(2, 40) * MINUTE_MS;
    });
  }

  // Adds a thread that is `ageDays` old, together with its talks. `fields` is spread last and so
  // overrides the defaults: an auction's thread replaces the images this way.
  function add(sample: SampleThread, author: Person, fields: Partial<Thread>, ageDays: number) {
    const createdAt = new Date(+now - ageDays * DAY_MS);
    // Ids count up in the order of the calls to add, which is why the order of the loops below
    // matters.
    const id = threads.length + 1;
    const thread: Thread = {
      id,
      authorId: author.id,
      anonymousIds: [author.id],
      description: sample.text,
      imageNames: photosOf(sample, id),
      followedBy: idsOf(random.some(people, 0.25)),
      likedBy: fields.area ? [] : idsOf(random.some(people, random.between(0.1, 0.6))),
      votes: fields.area ? votes(random.between(0.1, 0.6)) : {},
      mutedBy: [],
      blockedBy: [],
      createdAt,
      ...fields,
    };
    threads.push(thread);
    const { talks = [] } = sample;
    talks.forEach((talk, index) => {
      // Spreads the starts evenly over the thread's life, with some chance within each slot. With
      // three talks, they start in the first, second and third quarter; the last quarter is left
      // for the replies.
      const progress = (index + random.next()) / (talks.length + 1);
      addTalk(thread, author, talk, +createdAt + progress * (+now - +createdAt));
    });
  }

  // A sample without an author, or with one whom nobody's name matches, gets a random neighbour.
  const authorOf = ({ by }: SampleThread) =>
    by === 'Morvani' ? official : (by && people.find(({ fullname }) => fullname.endsWith(by))) || random.pick(people);
  // Moves latitude and longitude separately by up to 0.01 degrees, roughly 1 km, so threads from
  // one district do not share a single point. The home district must exist in db.
  const areaNear = ({ homeDistrictId }: Person) => {
    const district = db.districts.find(({ id }) => id === homeDistrictId)!;
    const moved = (degrees: number) => degrees + random.between(-SPREAD_DEGREES, SPREAD_DEGREES);
    return { districtId: district.id, lat: moved(district.lat), lng: moved(district.lng) };
  };

  // These have to be added first: ordinary.ts derives the ids of the rule threads from their
  // position in faqThreads.
  faqThreads.forEach((sample, index) => add(sample, official, { isFaq: true }, 30 + index));
  groupThreads.forEach((sample, index) => {
    // The title must match a group in db exactly, or reading the id throws.
    const groupId = db.groups.find(({ title }) => title === sample.group)!.id;
    const talks = [...(sample.talks ?? []), ...random.some(smallTalk, 0.35)];
    // The age grows with the index but is drawn anew each time: index 0 is 0.1 days old, index 20
    // between 8.1 and 16.1. Neighbouring threads may therefore change places by date, and ids do
    // not follow the dates.
    add({ ...sample, talks }, authorOf(sample), { groupId }, 0.1 + index * random.between(0.4, 0.8));
  });
  anonymousThreads.forEach((sample, index) => {
    // Kept in a variable because authorOf may draw at random; a second call could give an area
    // near somebody else's home.
    const author = authorOf(sample);
    add(sample, author, { area: areaNear(author) }, 0.05 + index * random.between(0.2, 0.5));
  });
  const newcomer = authorOf(longThread);
  add({ ...longThread, talks: longTalks(random) }, newcomer, { area: areaNear(newcomer) }, 6);
  for (const { itemId } of db.auctions) {
    const item = db.items.find(({ id }) => id === itemId)!;
    // An item whose seller is not among the neighbours gets its thread from the official account.
    const seller = people.find(({ id }) => id === item.sellerId) ?? official;
    const sample = { text: `Bàn luận về phiên đấu giá "${item.name}"`, talks: random.some(auctionTalks, 0.4) };
    add(sample, seller, { itemId, imageNames: item.pictures.slice(0, 1).map(({ imageName }) => imageName) }, 1);
  }

  return { threads, threadComments: numbered(drafts) };
}

/** Gives the comments ids in the order of writing. */
function numbered(drafts: Draft[]): ThreadComment[] {
  const ids = new Map<Draft, number>();
  // A parent must come before its replies, or its id would not be in the map yet. Within a talk
  // the dates never decrease, and where the cap makes them equal, the stable sort keeps the order
  // in which the drafts were written. The copy leaves the caller's array unsorted.
  return [...drafts]
    .sort((one, other) => +one.createdAt - +other.createdAt)
    .map((draft, index) => {
      // Takes the parent object out of the record, which then refers to it by id only.
      const { parent, ...comment } = draft;
      ids.set(draft, index + 1);
      return { ...comment, id: index + 1, parentId: parent && ids.get(parent) };
    });
}

/** The first account has some reading saved for later. */
export const sampleSaves = (threads: Thread[], people: Person[], random: Random): SavedThread[] =>
  people.flatMap(({ id: personId }, index) =>
    random
      .some(
        threads.filter(({ itemId, isFaq }) => !itemId && !isFaq),
        index ? 0.05 : 0.3,
      )
      .map(({ id: threadId }) => ({ personId, threadId })),
  );
