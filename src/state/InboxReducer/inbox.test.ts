import { ApiError } from '@/models/ApiError';
import type { ConversationItem } from '@/models/ConversationItem';
import * as apis from '@/services/inbox/inboxApis';
import { backend, dispatch, getState, setState, startWatchers, wait } from '@/testing';

import { SignOutSuccessAction } from '../MyProfile/actions';

import * as actions from './actions';
import { createConversationList } from './conversationList';
import { InboxFirstLoadAction, InboxGetListRequestAction } from './inboxList';

const row = (conversationId: number, fields?: Partial<ConversationItem>) => ({
  id: conversationId * 10,
  conversationId,
  ...fields,
});
const inbox = () => getState().InboxReducer;
const order = () => inbox().list.map(({ conversationId }) => conversationId);

async function send(...sent: Parameters<typeof dispatch>) {
  dispatch(...sent);
  await wait();
}

beforeEach(() => {
  startWatchers();
  setState({ InboxReducer: { list: [row(1, { title: 'Hà', sellerUserId: 4 }), row(2), row(3, { buyerUserId: 4 })] } });
});

test('the first page replaces the rows, the next is appended, and a page without paging fails and keeps them', async () => {
  const load = async (offset: number, answer: object) => {
    await send(InboxGetListRequestAction({ limit: 2, offset }));
    await backend.lastCall(apis.getInboxListApi).reply(answer);
  };
  await load(0, { dataArray: [row(4), row(5)], pageable: { last: false } });
  await load(2, { dataArray: [row(6)], pageable: { last: true } });
  expect(inbox().pageable).toEqual({ limit: 2, offset: 3, last: true });

  dispatch(InboxFirstLoadAction());
  await load(0, { dataArray: [] });
  expect(inbox()).toMatchObject({ status: 'FAILURE', firstLoading: false });
  expect(order()).toEqual([4, 5, 6]);
});

test('a live update moves its row to the head, or adds it, and leaves the other rows untouched', () => {
  const before = inbox().list;
  dispatch(
    actions.InboxReceiveNewInboxAction(row(9, { isBlocked: true })),
    actions.InboxReceiveNewInboxAction({ conversationId: 1, latestMessage: 'Còn nha' }),
    actions.InboxReceiveNewInboxAction({ title: 'Không rõ' }),
  );
  expect(order()).toEqual([1, 9, 2, 3]);
  expect(inbox().list[0]).toMatchObject({ title: 'Hà', latestMessage: 'Còn nha' });
  expect(inbox().list[1]).toMatchObject({ isBlocked: false, canNotification: true });
  expect(inbox().list[2]).toBe(before[1]);
  expect(inbox().pageable.offset).toBe(4);
});

test("one item's list takes only that item's new conversations", () => {
  const { reducer, ListRequestAction, firstPage } = createConversationList('@@test/', 20);
  const { list } = [
    actions.InboxReceiveNewInboxAction(row(1, { productId: 7 })),
    actions.InboxReceiveNewInboxAction(row(2, { productId: 8 })),
  ].reduce(reducer, reducer(undefined, ListRequestAction(firstPage({ chatProductId: 7 }))));
  expect(list).toMatchObject([row(1)]);
});

test('every delete and mute runs to its own outcome, and a delete loads the counts', async () => {
  setState({ AuthPersistent: { session: { token: 'token' } } });
  await send(...[10, 20].map(id => actions.DeleteABuyingConversationRequestAction(id)));
  await send(...[2, 3].map(id => actions.ToggleMuteNotificationRequestAction(id)));
  expect(inbox().list).toMatchObject([{ deleting: true }, { deleting: true }, { toggleMuting: true }]);

  const [deletes, mutes] = [
    backend.calls(apis.deleteABuyingConversationApi),
    backend.calls(apis.toggleMuteChatNotificationApi),
  ];
  await deletes[1]!.reply({ responseCode: 400 });
  await deletes[0]!.reply();
  await mutes[1]!.reply(new ApiError(500));
  await mutes[0]!.reply({ data: { conversationId: 2, canNotification: false } });
  expect(inbox().list).toEqual([
    row(2, { deleting: false, canNotification: false }),
    row(3, { buyerUserId: 4, toggleMuting: false }),
  ]);
  await wait(800);
  expect(backend.calls(apis.getUnreadNumberOfConversationsApi)).toHaveLength(1);
});

test('modified rows go on top and replace the held ones, but one that is being deleted stays hidden', async () => {
  backend.on(apis.getListConversationsByLastModifiedApi, { dataArray: [row(3), row(8), row(2)] });
  await send(actions.DeleteABuyingConversationRequestAction(20));
  await send(actions.InboxGetListByLastModifiedRequestAction({ lastRequestTime: '2024-05-01T08:00:00Z' }));
  expect(inbox().list).toEqual([row(3), row(8), row(2, { deleting: true }), row(1, { title: 'Hà', sellerUserId: 4 })]);
});

test('a conversation that began as a partial live update is completed, not listed twice', async () => {
  backend.on(apis.getListConversationsByLastModifiedApi, { dataArray: [row(9, { title: 'Vy' })] });
  dispatch(actions.InboxReceiveNewInboxAction({ conversationId: 9, latestMessage: 'Còn không bạn?' }));
  await send(actions.InboxGetListByLastModifiedRequestAction({ lastRequestTime: '2024-05-01T08:00:00Z' }));
  expect(order()).toEqual([9, 1, 2, 3]);
  expect(inbox().list[0]).toEqual(row(9, { title: 'Vy' }));
});

test("a block marks all of that user's rows", () => {
  dispatch(actions.InboxChangeAllBlockIconStatusAction('4', true));
  expect(inbox().list.map(({ isBlocked }) => isBlocked)).toEqual([true, undefined, true]);
});

test('a burst of asks loads the counts once, and nothing unread ends the unread-only view', async () => {
  const data = { total: 1, buying: 0, selling: 0 };
  setState({ AuthPersistent: { session: { token: 'token' } } });
  backend.on(apis.getUnreadNumberOfConversationsApi, { data });
  dispatch(actions.SetViewOnlyUnread(true), actions.GetNumberOfUnreadRequestAction());
  await wait(700);
  dispatch(actions.GetNumberOfUnreadRequestAction());
  await wait(800);
  expect(backend.calls(apis.getUnreadNumberOfConversationsApi)).toHaveLength(1);
  expect(inbox()).toMatchObject({ unreadConversationNumbers: data, viewOnlyUnread: false });
});

test('a page that arrives after sign-out is dropped', async () => {
  await send(InboxGetListRequestAction({ limit: 150, offset: 0 }), SignOutSuccessAction());
  await backend
    .lastCall(apis.getInboxListApi)
    .reply({ dataArray: [row(4)], pageable: { limit: 150, offset: 0, last: true } });
  expect(order()).toEqual([]);
});
