/*
 * Checks the boost rules through the HTTP endpoints, with person 1 as the seller and person 2 as a
 * buyer. Both tests share one backend, so the second relies on the first leaving `db.boosts`
 * empty.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeAll(async () => (backend = await startBackend()));
afterAll(() => backend.close());

const callAs = (personId: number, request: string, body?: object) =>
  callBackend(backend, request, { token: backend.signIn(backend.db.people.find(({ id }) => id === personId)!), body });
const ownItems = (statusId: number) =>
  backend.db.items.filter(item => item.sellerId === 1 && item.statusId === statusId);
const boost = (personId: number, productId: number) =>
  callAs(personId, 'POST /private/product/boostProduct', { productId });
const statistic = (personId: number, productId: number) =>
  callAs(personId, `GET /private/product/getImpressionData?productId=${productId}`);

test("only its seller boosts an item or reads its figures, and only while it's on sale", async () => {
  const { id } = ownItems(3)[0]!;
  expect((await boost(2, id)).responseCode).toBe(403);
  expect((await statistic(2, id)).responseCode).toBe(403);
  expect((await boost(1, ownItems(2)[0]!.id)).responseCode).toBe(400);
  expect(backend.db.boosts).toEqual([]);
});

test('a boost replaces the running one, leads the feed for 50 impressions, and there are three', async () => {
  const [first, second] = ownItems(3).map(({ id }) => id) as [number, number];
  const topOfFeed = async (viewerId: number) => (await callAs(viewerId, 'GET /public/product?limit=1')).dataArray[0].id;
  // The second call ends the boost of `second` early, yet both count towards the quota of three.
  await boost(1, second);
  await boost(1, first);
  expect((await statistic(1, second)).data.isBoosting).toBe(false);

  const before = (await statistic(1, first)).data;
  // Leaves one impression, as the limit is 50.
  backend.db.boosts.at(-1)!.impressions = 49;
  // The seller's own look comes first and doesn't count. The buyer's look is the 50th, and the
  // item still leads in that answer.
  expect([await topOfFeed(1), await topOfFeed(2)]).toEqual([first, first]);
  expect(await topOfFeed(2)).not.toBe(first);
  const after = (await statistic(1, first)).data;
  // Of the three looks at the feed, only the buyer's first one counted for this item, hence the
  // total of one more.
  expect(after).toMatchObject({ isBoosting: false, paidImpression: 50, totalImpression: before.totalImpression + 1 });
  expect(after.chart[6].impressions).toBe(before.chart[6].impressions + 1);

  // The second request repeats the first, as after a lost response.
  expect([await boost(1, first), await boost(1, first)]).toMatchObject([{ responseCode: 200 }, { responseCode: 200 }]);
  // Two boosts from the start of the test and one from the repeated pair of requests.
  expect(backend.db.boosts).toHaveLength(3);
  expect((await boost(1, second)).responseText).toBe('Bạn đã hết lượt đẩy tin');
});
