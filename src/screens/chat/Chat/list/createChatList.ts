import { legacy_createStore as createStore } from 'redux';

import type { ApiError } from '@/models/ApiError';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import { getChatHistoryService } from '@/services/chat/chatServices';

import {
  ChatGetAnErrorAction,
  ChatGetListRequestAction,
  ChatGetListSuccessAction,
  ChatNewMessReceiveAction,
  GetMessagesLostSuccessAction,
  type HistoryPage,
} from './actions';
import { chatListReducer, initState, nextOffset } from './chatListReducer';
import { isActionCard, mergeOlder } from './mergeMessages';

const PAGE_SIZE = 20;

export type ChatList = ReturnType<typeof createChatList>;

/**
 * The messages of one open conversation, and the history requests that keep them complete. `failedEarlier` are the
 * messages that this phone couldn't send, or not with all their photos.
 */
export function createChatList(conversationId: number, currentUserId: number, failedEarlier: ChatMessage[] = []) {
  const copies = failedEarlier.filter(copy => copy.conversationId === conversationId);
  const refused = copies.filter(({ status }) => status === 'ERROR');
  const partlySent = copies.filter(({ status }) => status === 'SENT');
  const { getState, subscribe, dispatch } = createStore(chatListReducer, { ...initState, listMessage: refused });
  /** Ids of history messages that never move. Nothing that is older than one of them has been missed. */
  const anchorIds = new Set<ChatMessage['id']>();
  let mayHaveGap = true;
  let quietLoad: Promise<boolean> | undefined;
  let running: { receivedMeanwhile: ChatMessage[] } | undefined;

  function receive(message: ChatMessage): void {
    running?.receivedMeanwhile.push(message);
    dispatch(ChatNewMessReceiveAction({ message, currentUserId }));
  }

  async function fetchPage(offset: number): Promise<HistoryPage> {
    const { dataArray, pageable } = await getChatHistoryService({ limit: PAGE_SIZE, offset }, conversationId);
    const list = dataArray.map(stored => partlySent.find(({ guid }) => guid === stored.guid) ?? stored);
    return { list, last: pageable?.last === true || !dataArray.length };
  }

  async function fetchNewest(): Promise<HistoryPage> {
    let list: ChatMessage[] = [];
    for (let offset = 0; ;) {
      const page = await fetchPage(offset);
      list = mergeOlder(list, page.list);
      offset += page.list.length;
      if (page.last || !getState().hasLoaded || page.list.some(({ id }) => anchorIds.has(id))) {
        return { list, last: page.last };
      }
    }
  }

  /**
   * Resolves with whether the answer was applied. A newer request supersedes a running one. A quiet one shows neither that
   * it runs nor that it has failed.
   */
  async function request(
    fetch: () => Promise<HistoryPage>,
    toAction: typeof ChatGetListSuccessAction | typeof GetMessagesLostSuccessAction,
    isQuiet = false,
  ): Promise<boolean> {
    const own = { receivedMeanwhile: [] as ChatMessage[] };
    running = own;
    if (!isQuiet) {
      dispatch(ChatGetListRequestAction());
    }
    const outcome = await fetch().then(toAction, (error: ApiError) => ChatGetAnErrorAction(error));
    if (running !== own) {
      return false;
    }
    running = undefined;
    if (ChatGetAnErrorAction.match(outcome)) {
      if (!isQuiet) {
        dispatch(outcome);
      }
      return false;
    }
    outcome.payload.list.filter(message => !isActionCard(message)).forEach(({ id }) => anchorIds.add(id));
    mayHaveGap = false;
    dispatch(outcome);
    // The answer may hold an older copy of a card than the socket has brought since.
    own.receivedMeanwhile.filter(isActionCard).forEach(receive);
    return true;
  }

  /** Loads the first page; after that, everything that was missed since the last answer. */
  function loadNewest({ isQuiet = false } = {}): Promise<boolean> {
    mayHaveGap = true;
    const load = request(fetchNewest, GetMessagesLostSuccessAction, isQuiet);
    quietLoad = isQuiet ? load : undefined;
    return load;
  }

  async function loadOlder(): Promise<void> {
    // Missed messages would shift the offset.
    if ((!mayHaveGap || (await loadNewest())) && !getState().last) {
      await request(() => fetchPage(nextOffset(getState())), ChatGetListSuccessAction);
    }
  }

  return {
    getState,
    subscribe,
    dispatch,
    receive,
    loadNewest,
    async loadMore() {
      // It closes the gap that would have to be closed first.
      await quietLoad;
      const { status, last } = getState();
      return status === 'SUCCESS' && !last && loadOlder();
    },
    retry: () => (mayHaveGap ? loadNewest() : loadOlder()),
    /** Call when the socket drops. */
    markStale() {
      mayHaveGap = true;
    },
    isStale: () => mayHaveGap,
  };
}
