import { createAction } from '@reduxjs/toolkit';

import type { SendQueueItem } from '@/models/chat/ChatMessage';
import type { SocketStatus } from '@/services/socket/events';
import { actionTypes } from '@/utils/actionTypes';

export const SocketActionTypes = actionTypes('@@socket/', [
  'CHANGE_STATUS',
  'RECONNECT_ATTEMPT',
  'CLEAR_LOGS',
  'LOG',
  'JOINED',
]);

export const ChangeStatusAction = createAction<SocketStatus>(SocketActionTypes.CHANGE_STATUS);
export const ReconnectAttempAction = createAction<number>(SocketActionTypes.RECONNECT_ATTEMPT);
export const ClearLogsAction = createAction(SocketActionTypes.CLEAR_LOGS);
export const AddLogAction = createAction<unknown>(SocketActionTypes.LOG);
export const JoinedRoomAction = createAction<unknown>(SocketActionTypes.JOINED);

/** Appends a message to the persisted outbox and triggers sending. */
export const PushMessageToQueueAction = createAction<SendQueueItem>('@@chat/PUSH_MESSAGE_TO_QUEUE');
