import { createContext, use } from 'react';

import type { ChatHeaderInfo } from '@/models/chat/ChatHeaderInfo';
import type { ChatMessage } from '@/models/chat/ChatMessage';
import type { PickedImage } from '@/platform/photos/photos';

/** Holds nothing that changes with a message or a header reload, because every row reads it. */
export interface ChatContextValue {
  conversationId: number;
  selfInfo: { id: number; avatar?: string; name?: string };
  /** Resolves once the new header record is held, or its request has failed. */
  reloadInitialize(): Promise<void>;
  /** Fetches the header record and the newest messages: call it after a write, whose outcome the socket may not bring. */
  reloadAll(): Promise<unknown>;
  /** Returns false, after telling the user, if the text couldn't be queued. */
  onSendText(text: string): boolean;
  onSendPhotos(files: PickedImage[]): void;
  /** Sends a refused text again. */
  onRetryText(message: ChatMessage): void;
  /** Sends the message's failed photos again. */
  onRetryPhotos(message: ChatMessage): void;
}

export const ChatContext = createContext<ChatContextValue>({
  conversationId: 0,
  selfInfo: { id: 0 },
  async reloadInitialize() {},
  async reloadAll() {},
  onSendText: () => false,
  onSendPhotos() {},
  onRetryText() {},
  onRetryPhotos() {},
});

/** Stands for the header record until it has loaded. */
export const NO_HEADER: ChatHeaderInfo = {};

export const ChatHeaderContext = createContext(NO_HEADER);

export const useChat = () => use(ChatContext);

/** The conversation's header record, or `NO_HEADER`. */
export const useChatInitialize = () => use(ChatHeaderContext);
