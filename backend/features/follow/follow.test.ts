/*
 * Runs the follow and invitation routes against one backend shared by both tests, so each test
 * depends on which follows are left in the database. Lan and Huy are the first two people, each
 * calling with their own token.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend();
  // The sample follows would add unexpected people to the lists compared below.
  backend.db.follows = [];
});
afterAll(() => backend.close());

it('shows a follow in both lists and profiles until either side ends it', async () => {
  const [lan, huy] = backend.db.people;
  const tokens = { lan: backend.signIn(lan!), huy: backend.signIn(huy!) };
  const call = (who: keyof typeof tokens, request: string, followUserId?: number) =>
    callBackend(backend, request, { token: tokens[who], body: followUserId ? { followUserId } : undefined });

  await call('lan', 'POST /private/follow', huy!.id);
  expect((await call('lan', 'GET /private/follow/following?limit=10&offset=0')).dataArray).toMatchObject([
    { followUserId: huy!.id, fullname: huy!.fullname },
  ]);
  // A function, because the list must be fetched again after each change.
  const followers = () => call('huy', 'GET /private/follow/followed?limit=10&offset=0');
  expect((await followers()).dataArray).toMatchObject([{ userId: lan!.id, isFollow: '0' }]);
  await call('huy', 'POST /private/follow', lan!.id);
  expect((await followers()).dataArray).toMatchObject([{ userId: lan!.id, isFollow: '1' }]);

  // This ends Lan's follow of Huy only. Huy's follow of Lan stays, which is why Lan then has 1
  // follower and follows 0.
  await call('huy', 'DELETE /private/follow/remove-follow-of-user-following-me', lan!.id);
  expect((await followers()).dataArray).toEqual([]);
  expect((await call('lan', 'GET /private/profile')).data).toMatchObject({
    numberOfFollowers: 1,
    numberOfFollowing: 0,
  });
});

it("makes whoever enters an invitation code follow the code's owner", async () => {
  const [lan, huy] = backend.db.people;
  const enter = (code: string) =>
    callBackend(backend, 'POST /private/profile/addFriend', { token: backend.signIn(lan!), body: { code } });
  const { code, shareContent } = (
    await callBackend(backend, 'GET /private/profile/getInviteCode', { token: backend.signIn(huy!) })
  ).data;
  expect(shareContent).toContain(code);

  // Huy's follow of Lan is still there from the test above.
  backend.db.follows = [];
  expect(await enter('nobody')).toMatchObject({ responseCode: 405 });
  expect(await enter(` ${code.toLowerCase()}`)).toMatchObject({ status: 200 });
  // Entering the code a second time must not add a second follow.
  await enter(code);
  expect(backend.db.follows).toEqual([{ followerId: lan!.id, followedId: huy!.id }]);
});
