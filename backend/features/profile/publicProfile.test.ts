/*
 * Checks that the public profile is worked out from other records at each request. The first test
 * empties those records, loads the profile, adds a follow, a sold item, two ratings and an
 * unanswered chat, and loads it again to compare. The second covers deleted accounts and reports
 * on users.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';

import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

it("derives another user's figures from follows, sales, ratings and chats", async () => {
  const { db } = backend;
  const [viewer, seller] = [db.people[0]!, db.people[1]!];
  const token = backend.signIn(viewer);
  const load = async () =>
    (await callBackend(backend, `GET /public/profile/view-profile?id=${seller.id}`, { token })).data;
  // With the sample records gone, exact counts can be expected. The items stay, which is why the
  // numbers of items on sale and sold are compared with `before` instead.
  Object.assign(db, { follows: [], ratings: [], sales: [], conversations: [], messages: [] });

  expect(await load()).toMatchObject({ numberOfFollowers: '0', isFollowed: false, numberOfRating: '0', badges: [] });
  const before = await load();
  // A seller whom nobody has written to counts as answering everything.
  expect(before.feedbackRate).toBe(100);

  await callBackend(backend, 'POST /private/follow', { token, body: { followUserId: seller.id } });
  const item = db.items.find(
    ({ sellerId, statusId }) => sellerId === seller.id && statusId === PRODUCT_STATUS.DANG_BAN,
  )!;
  // The status alone moves the item from one count to the other: with 5 on sale and 2 sold before,
  // the profile shows 4 and 3. No sale record is needed.
  item.statusId = PRODUCT_STATUS.DA_BAN;
  // Shared by both ratings, so the average stays 4 and badge 2 counts twice. Only the first gets a
  // message, hence two ratings but one written one.
  const rating = { raterId: viewer.id, ratedId: seller.id, raterBought: true, stars: 4, badgeIds: [2] };
  db.ratings.push(
    { id: 1, ...rating, message: 'Đúng hẹn', createdAt: new Date(1) },
    {
      id: 2,
      ...rating,
      createdAt: new Date(2),
    },
  );
  db.conversations.push({
    id: 1,
    itemId: item.id,
    sellerId: seller.id,
    buyerId: viewer.id,
    phoneSharedBy: [],
    mutedBy: [],
    deletedBy: [],
  });
  // The buyer writes and the seller never replies, which takes the feedback rate from 100 to 0.
  const message = { conversationId: 1, messageType: 'TEXT' as const, createdAt: new Date(), unreadBy: [] };
  db.messages.push({ id: 1, senderId: viewer.id, ...message });

  const after = await load();
  expect(after).toMatchObject({
    numberOfFollowers: '1',
    isFollowed: true,
    numberOfSelling: before.numberOfSelling - 1,
    numberOfSold: before.numberOfSold + 1,
    rating: 4,
    numberOfRating: '2',
    numberOfRatingMessage: 1,
    badges: [{ count: 2 }],
    feedbackRate: 0,
  });
  const ratings = await callBackend(backend, `GET /public/profile/getRateMessageList?userId=${seller.id}`);
  expect(ratings.dataArray).toMatchObject([{ id: viewer.id, isBuyer: true, message: 'Đúng hẹn' }]);
});

it('knows no deleted account, and refuses a report without a reason or a text', async () => {
  const [me, other] = backend.db.people;
  // An empty user name is what deletion leaves behind, so setting it is enough here.
  Object.assign(other!, { username: '' });
  expect(await callBackend(backend, `GET /public/profile/view-profile?id=${other!.id}`)).toMatchObject({ status: 404 });

  const token = backend.signIn(me!);
  const report = (body: object) =>
    callBackend(backend, 'POST /private/profile/report-user', { token, body: { reportUserId: 3, ...body } });
  // In turn: no reason at all, a blank text with type 9, and a report on oneself.
  for (const body of [{}, { reportTypeId: 9, message: ' ' }, { reportTypeId: 1, reportUserId: me!.id }]) {
    expect(await report(body)).toMatchObject({ status: 400 });
  }
  expect(await report({ reportTypeId: 1 })).toMatchObject({ status: 200 });
  // Exactly one record, so the refused reports have stored nothing.
  expect(backend.db.userReports).toMatchObject([{ reportedId: 3, personId: me!.id, reportTypeId: 1 }]);
});
