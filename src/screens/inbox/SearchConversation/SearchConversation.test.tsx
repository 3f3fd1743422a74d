import { screen } from '@testing-library/react-native';

import { searchAllOfChatApi, searchUserOfChatApi } from '@/services/inbox/inboxApis';
import {
  backend,
  getState,
  goBack,
  openedScreens,
  press,
  renderScreen,
  routeNames,
  scrollToEnd,
  startWatchers,
  typeText,
  wait,
} from '@/testing';

import { SearchConversation } from './SearchConversation';

const user = (userId: number) => ({
  userId,
  fullname: `Người ${userId}`,
  conversationNumber: userId,
  firstConversationId: 50,
});
const page = <Row,>(dataArray: Row[], offset = 0) => ({ dataArray, pageable: { limit: 4, offset, last: false } });
const names = () => screen.queryAllByText(/^Người \d+$/).map(({ props }) => Number(props.children.slice(6)));

async function type(text: string) {
  typeText('Tìm tin nhắn, người dùng, mặt hàng', text);
  await wait(500);
}

const answer = (userIds: number[], products: { id: number; priceDisplay: string }[] = []) =>
  backend.lastCall(searchAllOfChatApi).reply({ data: { users: page(userIds.map(user)), products: page(products) } });

beforeEach(async () => {
  startWatchers();
  await renderScreen(<SearchConversation />);
  await wait(1000);
});

test('three characters start a search, whose results open the only conversation or a list', async () => {
  await type('ng');
  expect(backend.calls()).toEqual([]);
  await type('ngu');
  await answer([1, 2, 3, 4], [{ id: 7, priceDisplay: '50.000đ' }]);
  expect(names()).toEqual([1, 2, 3]);
  for (const name of ['Người 1', 'Người 2', /50.000đ/]) {
    await press(name);
    await goBack();
  }
  expect(openedScreens()).toEqual([
    ['Chat', { inboxId: 50 }],
    ['ConversationsByUser', { userId: 2 }],
    ['ConversationsByProduct', { productId: 7 }],
  ]);

  await type('nguy');
  await backend.lastCall(searchAllOfChatApi).reply({ data: { users: page([user(9)]) } });
  expect(names()).toEqual([1, 2, 3]);
  await type('xyz');
  await answer([]);
  expect(screen.getByText('Không tìm thấy xyz trong tin nhắn')).toBeOnTheScreen();
});

test('further pages belong to the text of the rows shown', async () => {
  await type('ngu');
  await answer([1, 2, 3, 4]);
  await press('Xem tất cả');
  await type('');
  await scrollToEnd();
  expect(backend.calls(searchUserOfChatApi)).toEqual([]);

  await type('l');
  await scrollToEnd();
  expect(backend.lastCall(searchUserOfChatApi).body).toEqual({ search: 'ngu', limit: 4, offset: 4 });
  await backend.lastCall(searchUserOfChatApi).reply(page([user(5)], 4));
  expect(names()).toEqual([1, 2, 3, 4, 5]);

  await scrollToEnd();
  await type('lan');
  await answer([8]);
  await backend.lastCall(searchUserOfChatApi).reply(page([user(6)], 5));
  expect(names()).toEqual([8]);
});

test('closing from any tab empties all results, also those of a late answer', async () => {
  await type('ngu');
  await answer([1], [{ id: 7, priceDisplay: '50.000đ' }]);
  await press('Người dùng');
  await type('lan');
  await press('Thoát');
  await answer([2]);
  expect(routeNames()).toEqual(['MainTabbar']);
  const state = getState();
  expect(state.ConversationSearchAllOfChat).toEqual({});
  expect([state.ConversationSearchUserOfChat.list, state.ConversationSearchProductOfChat.list]).toEqual([[], []]);
});
