import type { BiddingInfo } from '@/models/BiddingInfo';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { ForumComment } from '@/models/ForumComment';
import { actionTypes } from '@/utils/actionTypes';

const named = <Name extends string>(...names: Name[]) => actionTypes('', names);

/**
 * Connection lifecycle events.
 * @unused Only their type is read.
 */
export const SocketEvents = named(
  'connect',
  'connect_error',
  'connect_timeout',
  'error',
  'disconnect',
  'reconnect',
  'reconnect_attempt',
  'reconnecting',
  'reconnect_error',
  'reconnect_failed',
  'ping',
  'pong',
);

export type SocketStatus = keyof typeof SocketEvents;

export const CHAT_EVENT = {
  ...named(
    'NEW_TEXT_MESSAGE',
    'NEW_IMAGE_MESSAGE',
    'ON_MESSAGE',
    'ON_INBOX',
    'SOLD_TO_YOU',
    'MARK_AS_SOLD',
    'JOIN_ROOM',
    'LEAVE_ROOM',
    'ON_LOCK_CONVERSATION',
    'ON_BLOCKED',
    'JOIN_BIDDING',
    'LEAVE_BIDDING',
    'ON_BID',
  ),
  DISCONNECT: 'disconnect',
  CONNECT: 'connect',
} as const;

export const ONLINE_STATUS_EVENT = named('PING', 'PONG', 'ONLINE_STATUS');

/** The payload of each event that the server sends to a room. A feature adds its events here. */
interface RoomEventPayloads {
  /** Fires after the room has been joined again. */
  connect: void;
  disconnect: unknown;
  ON_BID: BiddingInfo;
  ON_MESSAGE: ChatMessage;
  ON_LOCK_CONVERSATION: { conversationId: number };
  MARK_AS_SOLD: { conversationId: number };
  SOLD_TO_YOU: { conversationId: number };
  /** `userId` has blocked `blockUserId`. */
  ON_BLOCKED: { userId: number; blockUserId: number };
  /** `comments` is the thread's new number of comments. */
  NEW_PARENT_COMMENT: ForumComment & { threadId: number; comments: number };
  DELETE_PARENT_COMMENT: { threadId: number; commentId: number };
  VOTE_PARENT_COMMENT: { threadId: number; commentId: number; votes: number };
  NEW_SUB_COMMENT: ForumComment & { threadId: number };
  DELETE_SUB_COMMENT: { threadId: number; parentCommentId: number; id: number };
  VOTE_SUB_COMMENT: { threadId: number; parentCommentId: number; commentId: number; votes: number };
  VOTE_THREAD: { threadId: number; votes: number };
}

export type RoomEvent = keyof RoomEventPayloads;
export type RoomListener<Event extends RoomEvent> = (payload: RoomEventPayloads[Event]) => void;
