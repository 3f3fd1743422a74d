/*
 * Checks how events reach a user in two ways: as an entry in the notification list and as a push
 * message on the phone. `newPhone` prepares a signed-in user, and the tests then trigger events by
 * a request or by `notify` and compare both results. Every test starts a new backend, so settings
 * and entries don't carry over.
 */
import { type Backend, startBackend } from '../../core/backend';
import { callBackend } from '../../core/callBackend';

import { notify } from './notify';

let backend: Backend;

beforeEach(async () => (backend = await startBackend()));
afterEach(() => backend.close());

const FOLLOW = 'POST /private/follow';
const SETTINGS = 'PUT /private/notification/notification-settings';

/** Signs a user in on a phone of their own, with an empty notification list. */
function newPhone(index: number) {
  const { db } = backend;
  const person = db.people[index]!;
  const token = backend.signIn(person);
  // The number in the name must be `index + 1`, by which `pushes` picks out this phone's messages.
  db.pushTokens.set(`phone-${index + 1}`, token);
  db.notifications = db.notifications.filter(({ personId }) => personId !== person.id);
  const call = (endpoint: string, body?: object) => callBackend(backend, endpoint, { token, body });
  const pushes = () => backend.outside.messages.filter(({ phone }) => phone === index + 1);
  return { person, call, pushes, entries: async () => (await call('GET /private/notification')).dataArray };
}

test('a follow is listed and pushed, and following back shows in the list', async () => {
  const { db } = backend;
  const [hà, quân] = [newPhone(0), newPhone(1)];
  // Without sample follows, the first request is sure to be a new follow and `following` starts
  // out false.
  db.follows = [];
  // The asterisks show the difference in format: the list title uses them for bold and must escape
  // those in a name, while the push text is plain.
  db.people[1]!.fullname = 'Quân *đẹp trai*';
  await quân.call(FOLLOW, { followUserId: 1 });
  expect(hà.pushes()).toMatchObject([{ text: 'Quân *đẹp trai* vừa quan tâm bạn.', data: {} }]);
  expect(await hà.entries()).toMatchObject([
    {
      typeName: 'NEW_FOLLOWER',
      title: '**Người quan tâm mới**\nQuân \\*đẹp trai\\* vừa quan tâm bạn.',
      data: { followerId: 2, following: false },
    },
  ]);

  await hà.call(FOLLOW, { followUserId: 2 });
  // The existing entry changes, so `following` reflects the present state and not that of the day
  // it was created.
  expect(await hà.entries()).toMatchObject([{ data: { following: true } }]);

  // Neither an unfollow nor a repeated follow adds to the list.
  await quân.call(FOLLOW, { followUserId: 1 });
  await quân.call(FOLLOW, { followUserId: 1 });
  expect(await hà.entries()).toHaveLength(1);
});

test('a setting that is off silences its push messages and keeps the list complete', async () => {
  const hà = newPhone(0);
  const tell = (kind: 'CHAT' | 'NEW_FOLLOWER' | 'FORUM_GROUP') =>
    notify(backend, 1, { kind, title: 'Thông báo', text: kind, data: { groupId: 4 } });

  // A refused value must leave the setting on.
  expect(await hà.call(SETTINGS, { settingFollowNotification: 'no' })).toMatchObject({ status: 400 });
  // Sends one setting, and the chat message below is still pushed, so the other one keeps its
  // value.
  await hà.call(SETTINGS, { settingFollowNotification: false });
  tell('NEW_FOLLOWER');
  tell('CHAT');
  await hà.call(SETTINGS, { settingAskMessageNotification: false });
  tell('CHAT');
  tell('FORUM_GROUP');
  // Of the four events, the follow and the second chat message are silenced. The group id was
  // given as a number and arrives as text.
  expect(hà.pushes().map(({ data }) => data)).toEqual([
    { action: 'CHAT', groupId: '4' },
    { action: 'FORUM_GROUP', groupId: '4' },
  ]);
  // The newest entry comes first. The silenced follow is listed, while chat messages don't appear
  // here at all.
  expect((await hà.entries()).map(({ typeName }: { typeName: string }) => typeName)).toEqual([
    'FORUM_GROUP',
    'NEW_FOLLOWER',
  ]);
  expect((await hà.call('GET /private/notification/notification-settings')).data).toEqual({
    settingAskMessageNotification: false,
    settingFollowNotification: false,
  });
});

test('seen and opened are kept apart, and nobody opens the entry of another person', async () => {
  const [hà, quân] = [newPhone(0), newPhone(1)];
  ['một', 'hai', 'ba'].forEach(text => notify(backend, 1, { kind: 'BIDDING_LIST_SCREEN', title: 'Đấu giá', text }));
  const unread = async () =>
    (await hà.call('GET /private/notification/total-unread-notification')).data.numberUnreadNotification;
  const opened = async () => (await hà.entries()).map(({ clickedAt }: { clickedAt?: string }) => !!clickedAt);

  // The app receives the count as text.
  expect(await unread()).toBe('3');
  await hà.call('PUT /private/notification/read-all-notifications');
  // Reading resets the unread count without marking an entry as opened.
  expect([await unread(), await opened()]).toEqual(['0', [false, false, false]]);

  // Takes the newest entry, "ba", which is why the first flag turns true below.
  const [{ id }] = await hà.entries();
  const click = { notificationId: id };
  expect(await quân.call('PUT /private/notification/click-notification', click)).toMatchObject({ status: 404 });
  await hà.call('PUT /private/notification/click-notification', click);
  expect(await opened()).toEqual([true, false, false]);
  await hà.call('PUT /private/notification/click-all-notifications');
  expect(await opened()).toEqual([true, true, true]);
});
