import { screen } from '@testing-library/react-native';

import { getInboxListApi } from '@/services/inbox/inboxApis';
import { InboxReceiveNewInboxAction } from '@/state/InboxReducer/actions';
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

test('without an id nothing is requested', async () => {
  await renderScreen(<ConversationsByUser />, { state: { ConversationsByUser: { list: [row(1)] } } });
  expect(screen.getByText('Chưa có tin nhắn nào')).toBeOnTheScreen();
  expect(backend.calls()).toEqual([]);
});
