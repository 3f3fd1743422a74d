import type { ChatImageItem, SendQueueItem } from '@/models/chat/ChatMessage';
import { uploadFiles } from '@/platform/fileUpload/fileUpload';
import { NoResponseError } from '@/platform/fileUpload/types';
import { dispatch, getState, setState, startWatchers, storedPhoto, wait } from '@/testing';
import { fakeSocket } from '@/testing/socket';
import { emitter } from '@/utils/emitter';

import { LoginSuccessAction } from '../Login/actions';
import { SignOutSuccessAction } from '../MyProfile/actions';
import { SignUpSuccessAction } from '../SignUp/actions';

import { PushMessageToQueueAction } from './actions';

jest.mock('@/platform/fileUpload/fileUpload');

const text = (guid: string, conversationId = 7): SendQueueItem => ({
  id: conversationId,
  guid,
  conversationId,
  messageType: 'TEXT',
  text: guid,
  status: 'SENDING',
});
const photos = (guid: string, ...images: (string | ChatImageItem)[]): SendQueueItem => ({
  ...text(guid),
  messageType: 'IMAGE',
  images: images.map(uri => (typeof uri === 'string' ? { id: uri, uri, status: 'REQUEST' } : uri)),
});

const queue = (...items: SendQueueItem[]) => dispatch(...items.map(item => PushMessageToQueueAction(item)));
const sent = () => fakeSocket.emitted('NEW_TEXT_MESSAGE', 'NEW_IMAGE_MESSAGE');
const sentGuids = () => sent().map(({ payload }) => payload.guid);
const queuedGuids = () => getState().Socket.queuev2.map(({ guid }) => guid);
const uploaded = () => jest.mocked(uploadFiles).mock.calls.map(([, [file]]) => file!.uri);

async function acknowledge(answer: object = { ackStatus: 'SUCCESS', messageId: 987 }) {
  await sent().at(-1)!.acknowledge(answer);
  await wait(200);
}

const onOutcome = jest.fn();
let isOffline: boolean;

beforeEach(async () => {
  isOffline = false;
  jest.mocked(uploadFiles).mockImplementation(async (_, [file]) => {
    if (isOffline) {
      throw new NoResponseError('Failed to connect to /203.0.113.7:443');
    }
    return storedPhoto(file!.uri.startsWith('bad') ? '' : `${file!.uri}.jpg`);
  });
  emitter.on('RECEIVE_SOCKET_MESSAGE7', onOutcome);
  startWatchers();
  await fakeSocket.open();
});
afterEach(() => emitter.off('RECEIVE_SOCKET_MESSAGE7', onOutcome));

test('messages of all conversations leave in order, each after the answer to the one before', async () => {
  queue(photos('a', 'p'), text('b'), text('c', 8));
  await wait(1000);
  expect(sent().map(({ payload }) => payload)).toEqual([{ id: 7, guid: 'a', imageNames: ['p.jpg'] }]);

  await acknowledge();
  expect(sent()[1]!.payload).toEqual(text('b'));
  await acknowledge({ ackStatus: 'FAILURE' });
  await acknowledge();

  expect(sentGuids()).toEqual(['a', 'b', 'c']);
  expect(queuedGuids()).toEqual([]);
  expect(onOutcome.mock.calls).toMatchObject([
    [{ message: { guid: 'a', id: 987, status: 'SENT' } }],
    [{ message: { guid: 'b', status: 'ERROR' } }],
  ]);
});

test.each([
  ['its acknowledgement times out', () => wait(16_000)],
  ['the socket reconnects', () => fakeSocket.disconnect().then(fakeSocket.connect)],
])('an unanswered message goes again with the same guid when %s', async (_, lose) => {
  queue(text('a'), text('b'), text('c'));
  await wait(200);
  await lose();
  await wait(200);
  expect(sentGuids()).toEqual(['a', 'a']);

  await acknowledge();
  await sent()[0]!.acknowledge({ ackStatus: 'SUCCESS', messageId: 987 });
  await wait(1000);
  expect(sentGuids()).toEqual(['a', 'a', 'b']);
  expect(queuedGuids()).toEqual(['b', 'c']);
});

test('an outbox restored at launch goes out on connect, without uploading a photo twice', async () => {
  await fakeSocket.disconnect();
  const done: ChatImageItem = { uri: 'q', status: 'SUCCESS', imageName: 'earlier.jpg' };
  setState({ Socket: { queuev2: [photos('a', { uri: 'p' }, done, { uri: 'r', status: 'FAILURE' })] } });
  await fakeSocket.connect();
  await wait(200);

  expect(uploaded()).toEqual(['p', 'r']);
  expect(sent()[0]!.payload.imageNames).toEqual(['p.jpg', 'earlier.jpg', 'r.jpg']);
});

test('a photo that keeps failing is left out, also when its message goes a second time', async () => {
  queue(photos('a', 'bad', 'p'));
  await wait(2000);
  expect(uploaded()).toEqual(['bad', 'bad']);
  await wait(20_000);

  expect(uploaded()).toEqual(['bad', 'bad', 'bad', 'p']);
  expect(sent().map(({ payload }) => payload.imageNames)).toEqual([
    ['', 'p.jpg'],
    ['', 'p.jpg'],
  ]);
  expect(getState().Socket.queuev2[0]!.images).toMatchObject([{ status: 'FAILURE' }, { status: 'SUCCESS' }]);
});

test('a message without a single uploaded photo fails and lets the next one go', async () => {
  queue(photos('a', 'bad'), text('b'));
  await wait(5000);

  expect(onOutcome.mock.calls).toEqual([[{ message: { guid: 'a', status: 'ERROR' } }]]);
  expect(sentGuids()).toEqual(['b']);
});

test('photos outlast a lost network, even one that the socket notices late', async () => {
  isOffline = true;
  queue(photos('a', 'p'), text('b'));
  await wait(45_000);
  await fakeSocket.disconnect();
  await wait(600_000);
  expect(sentGuids()).toEqual([]);

  isOffline = false;
  await fakeSocket.connect();
  await wait(200);
  expect(sent().map(({ payload }) => payload.imageNames)).toEqual([['p.jpg']]);
});

test.each([SignOutSuccessAction(), LoginSuccessAction({ token: 'other' }, 'username/password')])(
  "$type drops the former user's messages, and the next user's go out",
  async userChange => {
    queue(text('refused'), photos('a', 'bad', 'p'), text('b'));
    await wait(200);
    await acknowledge({ ackStatus: 'FAILURE' });
    dispatch(userChange);
    await fakeSocket.connect();
    await wait(60_000);
    expect(getState().ChatReducer).toMatchObject({ listMessage: [], failedMessages: [] });

    queue(text('c'));
    await wait(200);
    expect([sentGuids(), uploaded()]).toEqual([['refused', 'c'], ['bad']]);
  },
);

test('the message of a guest who signs up goes again on the new connection', async () => {
  queue(text('a'));
  await wait(200);
  dispatch(SignUpSuccessAction({ token: 'member' }, 'phoneNumber'));
  await fakeSocket.connect();
  await wait(200);

  expect(sentGuids()).toEqual(['a', 'a']);
});
