/*
 * Runs the delete services of items, comments, threads, groups, conversations and keywords against
 * a faked backend. They must all treat a missing record as deleted, while other failures still
 * reach the caller.
 */
import { ApiError } from '@/models/ApiError';
import { backend } from '@/testing/backend';

import { deleteACommentService } from './forum/commentServices';
import { deleteAThreadService } from './forum/forumServices';
import { deleteGroupService } from './forum/groupServices';
import { deleteABuyingConversationService } from './inbox/inboxServices';
import { deleteKeywordService } from './keywords/keywordServices';
import { deleteASellingProductService, deleteCommentOfProductService } from './product/productServices';

test.each([
  ['an item', () => deleteASellingProductService({ productId: 1 })],
  ["an item's comment", () => deleteCommentOfProductService(1)],
  ["a thread's comment", () => deleteACommentService(1)],
  ['a thread', () => deleteAThreadService(1)],
  ['a group', () => deleteGroupService({ groupId: 1 })],
  ['a conversation', () => deleteABuyingConversationService(1)],
  ['a keyword', () => deleteKeywordService(1)],
])('%s that no longer exists counts as deleted, and nothing else does', async (_, remove) => {
  backend.onAny(new ApiError(404, 'Không còn tồn tại'));
  await expect(remove()).resolves.toBeUndefined();
  // Each round replaces the backend's answer and calls the same service again, so a status that is
  // swallowed by mistake fails in its own round.
  for (const status of [400, 401, 403, 500, 601]) {
    backend.onAny(new ApiError(status));
    await expect(remove()).rejects.toMatchObject({ status });
  }
});

test('a group may be reported as gone inside an HTTP success', async () => {
  // The HTTP call succeeds here, so there is no 404 to go by; the missing group has to be
  // recognised from the envelope.
  backend.onAny({ responseCode: 559, responseText: 'Hội đã giải tán' });
  await expect(deleteGroupService({ groupId: 1 })).resolves.toBeUndefined();
});
