import { screen } from '@testing-library/react-native';

import { getInboxListApi } from '@/services/inbox/inboxApis';
import { InboxGetListByLastModifiedSuccessAction, InboxReceiveNewInboxAction } from '@/state/InboxReducer/actions';
import { backend, dispatch, getState, goBack, renderScreen, scrollToEnd, startWatchers } from '@/testing';

import { ConversationsByProduct, ConversationsByUser } from './NarrowedConversations';

const row = (id: number, productId = 7) => ({ id, conversationId: id, productId, title: `Người ${id}` });
const pageable = { limit: 20, offset: 0, last: false };

beforeEach(startWatchers);

test("an item's list takes only its own live rows, and keeps nothing after it closes", async () => {
  await renderScreen(<ConversationsByProduct />, { name: 'ConversationsByProduct', params: { productId: '7' } });
  await backend.lastCall(getInboxListApi).reply({ dataArray: [row(1)], pageable });
  dispatch(InboxReceiveNewInboxAction(row(2)), InboxReceiveNewInboxAction(row(3, 8)));
  expect(screen.getAllByText(/^Người/).map(({ props }) => props.children)).toEqual(['Người 2', 'Người 1']);

  await scrollToEnd();
  expect(backend.lastCall(getInboxListApi).query).toEqual({ chatProductId: 7, limit: 20, offset: 2 });
  await goBack();
  await backend.lastCall(getInboxListApi).reply({ dataArray: [row(4)], pageable });
  dispatch(InboxReceiveNewInboxAction(row(5)));
  expect([getState().ConversationsByProduct.list, getState().ConversationsByUser.list]).toEqual([[], []]);
});

test('a conversation that has been read loses its mark, and those of other users stay out', async () => {
  const of = (id: number, buyerUserId: number, unread?: number) => ({
    ...row(id),
    buyerUserId,
    numberOfUnreadMessages: unread,
  });
  await renderScreen(<ConversationsByUser />, { name: 'ConversationsByUser', params: { userId: '5' } });
  await backend.lastCall(getInboxListApi).reply({ dataArray: [of(1, 5, 2), of(2, 5)], pageable });
  expect(screen.getAllByRole('button', { name: /chưa đọc/ })).toHaveLength(1);

  dispatch(InboxGetListByLastModifiedSuccessAction([of(3, 6), of(1, 5, 0)]));
  expect(screen.queryByRole('button', { name: /chưa đọc/ })).toBeNull();
  expect(getState().ConversationsByUser.list.map(({ id }) => id)).toEqual([1, 2]);
});

test('without an id nothing is requested', async () => {
  await renderScreen(<ConversationsByUser />, { state: { ConversationsByUser: { list: [row(1)] } } });
  expect(screen.getByText('Chưa có tin nhắn nào')).toBeOnTheScreen();
  expect(backend.calls()).toEqual([]);
});
