/*
 * Follows a greeting from its creation to the friend's answer, then checks that the campaign's
 * pictures can be fetched. Both tests talk to one running backend and also read its database
 * directly.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

let backend: Backend;

beforeAll(async () => {
  backend = await startBackend();
});
afterAll(() => backend.close());

it("sends a greeting by link in its sender's own name, and takes the friend's answer", async () => {
  const [sender, friend] = backend.db.people;
  const token = backend.signIn(friend!);
  // The false name must not come back: the sender's own avatar and name are expected below.
  const data = { idTheme: 2, text: 'Chúc Tết!', sendFrom: { avatar: '', fullname: 'Somebody else' } };
  const create = (body: object) =>
    callBackend(backend, 'PUT /private/event/createInviteLink', { token: backend.signIn(sender!), body });

  const { link } = (await create({ data })).data;
  const { pathname, searchParams } = new URL(link);
  const id = searchParams.get('id')!;
  expect(pathname).toBe('/event');
  expect((await callBackend(backend, `GET /private/event/getInviteData?id=${id}`, { token })).data).toEqual({
    idTheme: 2,
    text: 'Chúc Tết!',
    sendFrom: { avatar: expect.stringContaining(sender!.avatar!), fullname: sender!.fullname },
  });
  await callBackend(backend, 'POST /private/event/submitInviteStatus', { token, body: { inviteId: id, status: true } });
  // New greetings are appended, so the last one is the one just created.
  expect(backend.db.greetings.at(-1)!.answers).toEqual({ [friend!.id]: true });

  // One text for each limit: empty, 101 characters where 100 are allowed, and six lines where five
  // are.
  for (const text of ['', 'a'.repeat(101), '1\n2\n3\n4\n5\n6']) {
    expect(await create({ data: { ...data, text } })).toMatchObject({ status: 400 });
  }
  expect(await callBackend(backend, 'GET /private/event/getInviteData?id=1', { token })).toMatchObject({ status: 404 });
});

it('draws every picture of the campaign', async () => {
  const { KEY_DATA_TET_SEND_GIFT, KEY_DATA_EVENT_CARD } = backend.db.contentBlocks;
  const blocks = JSON.stringify([KEY_DATA_TET_SEND_GIFT, KEY_DATA_EVENT_CARD]);
  const paths = [...new Set(blocks.match(/\/pictures\/[^"]+/g))];
  // Without this, a pattern that matched nothing would let the loop below pass unrun.
  expect(paths.length).toBeGreaterThan(10);
  for (const path of paths) {
    // Comparing the path along with the status makes a failure name the picture.
    expect([path, (await fetch(backend.url + path)).status]).toEqual([path, 200]);
  }
});
