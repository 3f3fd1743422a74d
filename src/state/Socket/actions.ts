import { createAction } from '@reduxjs/toolkit';

import type { SendQueueItem } from '@/models/chat/ChatMessage';
import type { SocketStatus } from '@/services/socket/events';
import { actionTypes } from '@/utils/actionTypes';

const SocketActionTypes = actionTypes('@@socket/', [
  'CHANGE_STATUS',
  'RECONNECT_ATTEMPT',
  'CLEAR_LOGS',
  'LOG',
  'JOINED',
]);

export const ChangeStatusAction = createAction<SocketStatus>(SocketActionTypes.CHANGE_STATUS);
export const ReconnectAttempAction = createAction<number>(SocketActionTypes.RECONNECT_ATTEMPT);
const ClearLogsAction = createAction(SocketActionTypes.CLEAR_LOGS);
const AddLogAction = createAction<unknown>(SocketActionTypes.LOG);
const JoinedRoomAction = createAction<unknown>(SocketActionTypes.JOINED);
/** @unused The connection keeps no log. */
export { AddLogAction, ClearLogsAction, JoinedRoomAction };

/** Appends a message to the persisted outbox and triggers sending. */
export const PushMessageToQueueAction = createAction<SendQueueItem>('@@chat/PUSH_MESSAGE_TO_QUEUE');
