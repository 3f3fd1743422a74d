import type { Action } from 'redux';
import { buffers, channel } from 'redux-saga';
import { call, delay, put, race, select, take } from 'typed-redux-saga';

import type { ChatMessage, ChatSocketAck, NewImageMessagePayload, SendQueueItem } from '@/models/chat/ChatMessage';
import { CHAT_EVENT } from '@/services/socket/events';
import { getSocket } from '@/services/socket/socketClient';
import { wrapEmit } from '@/utils/emitter';

import {
  ChatGetAnErrorAction,
  ChatSendImageRequestAction,
  ChatSendTextRequestAction,
  EmitTextSuccessAction,
  ReleaseSendingAction,
} from '../ChatReducer/actions';
import { cancelOnUserChange } from '../core/cancelOnUserChange';
import { every, latest } from '../core/watch';
import type { RootState } from '../store';

import { ChangeStatusAction, PushMessageToQueueAction } from './actions';
import { uploadPhotos } from './uploadPhotos';

const PACING_MS = 75;
const ACK_TIMEOUT_MS = 15_000;
const PAUSE_AFTER_ERROR_MS = 5000;

/** Acknowledgements arrive outside the sagas, and reach the store through this channel. */
const emitTextSuccessChannel = channel<ReturnType<typeof EmitTextSuccessAction>>(buffers.expanding());

const selectOutbox = (state: RootState) => state.Socket;
const isConnect = (action: Action) => ChangeStatusAction.match(action) && action.payload === 'connect';

function finish({ guid, conversationId }: SendQueueItem, ack?: ChatSocketAck): void {
  const message: ChatMessage =
    ack?.ackStatus === 'SUCCESS'
      ? { ...ack, guid, status: 'SENT', id: ack.messageId }
      : { ...ack, guid, status: 'ERROR' };
  wrapEmit('RECEIVE_SOCKET_MESSAGE', { suffix: String(conversationId), message });
  emitTextSuccessChannel.put(EmitTextSuccessAction(message));
}

/** Without a connection the item stays in the outbox, because the socket's own buffer would send it a second time. */
function* emit(item: SendQueueItem, event: string, payload: SendQueueItem | NewImageMessagePayload) {
  const connection = getSocket();
  if (connection?.connected) {
    connection.emit(event, payload, (ack?: ChatSocketAck) => finish(item, ack));
    yield* delay(ACK_TIMEOUT_MS);
  }
}

function* sendTextHandler(item: SendQueueItem) {
  yield* delay(PACING_MS);
  yield* call(emit, item, CHAT_EVENT.NEW_TEXT_MESSAGE, item);
}

function* sendImageHandler(item: SendQueueItem) {
  const imageNames = item.imageNames ?? (yield* uploadPhotos(item));
  if (imageNames?.some(Boolean)) {
    yield* call(emit, item, CHAT_EVENT.NEW_IMAGE_MESSAGE, { id: item.conversationId, guid: item.guid, imageNames });
  } else if (imageNames) {
    finish(item);
    yield* take(EmitTextSuccessAction.type);
  }
}

/** One attempt at an item. However it ends without an answer, the item is freed to go again with the same guid. */
const attempt = (send: (item: SendQueueItem) => Generator) =>
  cancelOnUserChange(function* ({ payload: item }: { payload: SendQueueItem }) {
    const isAnswer = (action: Action) => EmitTextSuccessAction.match(action) && action.payload.guid === item.guid;
    try {
      const { answer } = yield* race({ answer: take(isAnswer), reconnect: take(isConnect), end: call(send, item) });
      if (answer) {
        return;
      }
    } catch {
      yield* put(ChatGetAnErrorAction({ message: 'Xảy ra lỗi khi gửi tin nhắn.' }));
      yield* delay(PAUSE_AFTER_ERROR_MS);
    }
    yield* put(ReleaseSendingAction());
    if (getSocket()?.connected) {
      yield* call(sendQueueHeadHandler);
    }
  });

function* sendQueueHeadHandler() {
  yield* delay(PACING_MS);
  const { queuev2, sending } = yield* select(selectOutbox);
  const [head] = queuev2;
  if (head && !sending) {
    yield* put(head.messageType === 'IMAGE' ? ChatSendImageRequestAction(head) : ChatSendTextRequestAction(head));
  }
}

function* socketStatusHandler(action: Action) {
  if (isConnect(action)) {
    yield* call(sendQueueHeadHandler);
  }
}

export const chatDetailWatcher = [
  latest(PushMessageToQueueAction, sendQueueHeadHandler),
  latest(EmitTextSuccessAction, sendQueueHeadHandler),
  latest(ChatSendTextRequestAction, attempt(sendTextHandler)),
  latest(ChatSendImageRequestAction, attempt(sendImageHandler)),
  every(ChangeStatusAction, socketStatusHandler),
];

export function* emitTextSuccessChannelWatcher() {
  for (;;) {
    yield* put(yield* take(emitTextSuccessChannel));
  }
}
