import type { ChatImageItem, ChatMessage } from '@/models/chat/ChatMessage';

import { convertImageNameToLinkImage } from './functional/imageLinks';

/** Prefers the local file, which needs no download. */
export const getUrlFromImage = (image?: ChatImageItem): string =>
  image?.uri || (image?.imageName && convertImageNameToLinkImage(image.imageName)) || image?.url || '';

export const hasPhotoFailed = ({ status }: ChatImageItem) => status === 'FAILURE';

/** Fills in `images` of a photo message from the server. Other kinds are returned unchanged. */
export function helpConvertDataImgChatServerToFe(message: ChatMessage): ChatMessage {
  const { messageType, detail, url } = message;
  if (messageType !== 'IMAGE') {
    return message;
  }
  if (Array.isArray(detail) && detail.length) {
    return { ...message, images: detail.map((imageName: string) => ({ imageName })) };
  }
  return url ? { ...message, images: [{ url }] } : message;
}
