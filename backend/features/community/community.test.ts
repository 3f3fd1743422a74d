import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

it("counts other users' new threads, nearby or everywhere", async () => {
  const { db } = backend;
  const [me, neighbour] = db.people.filter(({ homeDistrictId }) => homeDistrictId === 12);
  const stranger = db.people.find(({ homeDistrictId }) => homeDistrictId === 10)!;
  const thread = (authorId: number, days = 0) => ({
    ...db.threads[0]!,
    authorId,
    createdAt: new Date(Date.now() - days * 24 * 3600_000),
  });
  db.threads = [thread(me!.id), thread(neighbour!.id), thread(neighbour!.id, 5), thread(stranger.id)];

  const token = backend.signIn(me!);
  const count = async (threads: string) => {
    const path = `/private/forum/zrk/newsfeed/${threads}/new-count?lat=10.8106&lng=106.7091&radius=3`;
    return (await callBackend(backend, `GET ${path}`, { token })).data.number;
  };
  expect([await count('get-threads'), await count('get-global-threads')]).toEqual([1, 2]);
});

it('adds a member only once, and refuses to join a deleted group', async () => {
  const group = backend.db.groups[0]!;
  const before = [...group.memberIds];
  const me = backend.db.people.find(({ id }) => !before.includes(id))!;
  const join = (groupId: number) =>
    callBackend(backend, 'POST /private/forum/join-group', { token: backend.signIn(me), body: { groupId } });

  expect([(await join(group.id)).status, (await join(group.id)).status]).toEqual([200, 200]);
  expect(group.memberIds).toEqual([...before, me.id]);
  expect(await join(999)).toMatchObject({ status: 404, responseCode: 559 });
});
