/*
 * Lets a user search their own chats by the other person's name or by the item's name. A matcher
 * is built from the search text first, then the user's conversations are grouped by person or by
 * item, and groups whose name doesn't match are dropped. What is left is cut into pages. The
 * combined search returns the start of both lists at once, and the two single searches page
 * through one list each.
 */
import type {
  ConversationSearchProductItem,
  ConversationSearchUserItem,
  FoundConversations,
} from '@/models/chat/ConversationSearch';
import { searchAllOfChatApi, searchProductOfChatApi, searchUserOfChatApi } from '@/services/inbox/inboxApis';
import { formatMoneyVND } from '@/utils/formatting';

import type { Routes } from '../../core/backend';
import type { Person } from '../../core/db';
import { ok, page, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { pictureUrl } from '../pictures/links';
import { priceOf } from '../products/itemRecord';
import { toSearchText } from '../products/text';
import { ratingOf } from '../ratings/reputation';

import { otherSideOf } from './conversations';
import { inboxOf } from './inbox';
import { type Conversation, MARKETPLACE_ID } from './records';

const FIRST_PAGE = { offset: 0, limit: 10 };

export const chatSearchRoutes: Routes = (app, backend) => {
  // The helpers below close over `db`, so each request reads its current state.
  const { db } = backend;

  /** The user's conversations with other users, grouped by `idOf`, the most recently started first. */
  function groupsOf(me: Person, idOf: (conversation: Conversation) => number): [number, FoundConversations][] {
    const groups = new Map<number, Required<FoundConversations>>();
    // A Map keeps the place of a key's first insertion, so a later update doesn't move the group.
    // With conversations 9, 7 and 4 in this order, where 9 and 4 are with user 3 and 7 with user
    // 5, the result is user 3 (2 conversations, first 9), then user 5 (1, first 7).
    for (const conversation of inboxOf(db, me.id).reverse()) {
      if (conversation.buyerId !== MARKETPLACE_ID) {
        const group = groups.get(idOf(conversation)) ?? { conversationNumber: 0, firstConversationId: conversation.id };
        groups.set(idOf(conversation), { ...group, conversationNumber: group.conversationNumber + 1 });
      }
    }
    return [...groups];
  }

  function findUsers(me: Person, search: unknown): ConversationSearchUserItem[] {
    // The matcher is built before the conversations are read, so a search that isn't text is
    // refused even when the inbox is empty.
    const matches = matcherOf(search);
    return groupsOf(me, conversation => otherSideOf(conversation, me.id)).flatMap(([userId, found]) => {
      // A person who isn't found has no `fullname`; the matcher then tests an empty name, which
      // matches no word, and the group is left out.
      const { fullname, avatar } = db.people.find(({ id }) => id === userId) ?? {};
      return matches(fullname)
        ? { userId, fullname, avatar: pictureUrl(backend, avatar), ...ratingOf(db, userId), ...found }
        : [];
    });
  }

  function findProducts(me: Person, search: unknown): ConversationSearchProductItem[] {
    const matches = matcherOf(search);
    return groupsOf(me, ({ itemId }) => itemId).flatMap(([id, found]) => {
      const item = db.items.find(each => each.id === id);
      // The name lives on the item, so a group whose item is gone can't be matched or priced.
      if (!item || !matches(item.name)) {
        return [];
      }
      const thumbImage = pictureUrl(backend, item.pictures[0]?.imageName);
      return { id, thumbImage, priceDisplay: formatMoneyVND(priceOf(db, item)), ...found };
    });
  }

  // Both lists are cut separately, to ten entries at most, whatever paging the body holds.
  route(app, searchAllOfChatApi, ({ body: { search }, me }) =>
    ok({ users: page(findUsers(me, search), FIRST_PAGE), products: page(findProducts(me, search), FIRST_PAGE) }),
  );
  route(app, searchUserOfChatApi, ({ body, me }) => page(findUsers(me, body.search), body));
  route(app, searchProductOfChatApi, ({ body, me }) => page(findProducts(me, body.search), body));
};

/** Matches a name that contains every word, with or without diacritics. */
function matcherOf(search: unknown) {
  if (typeof search !== 'string') {
    throw new Refusal(400, 'Từ khoá không hợp lệ');
  }
  // Spaces at either end would leave empty words, which every name contains, so they are filtered
  // out.
  const words = toSearchText(search).split(/\s+/).filter(Boolean);
  // `every` is true for an empty list, so without the length check a blank search would match
  // everything. Words match anywhere in the name and in any order.
  return (name = '') => words.length > 0 && words.every(word => toSearchText(name).includes(word));
}
