import type { ChatMessage } from '@/models/chat/ChatMessage';
import { getReadableUri } from '@/platform/localFiles/localFiles';
import { getUrlFromImage } from '@/utils/chatImages';
import { NavigationServices } from '@/utils/NavigationServices';

import { MultiImagesLayout, SingleImageLayout, TwoImagesLayout } from './imageLayouts';

interface ImageMessageContentProps {
  message: ChatMessage;
  onRetrySendImage(message: ChatMessage): void;
}

/** A message's photos, laid out by their number. */
export function ImageMessageContent({ message, onRetrySendImage }: ImageMessageContentProps) {
  const { images } = message;
  if (!images?.length) {
    return null;
  }
  const openGallery = async (activeIndex: number) => {
    const imageUrls = await Promise.all(images.map(image => getReadableUri(getUrlFromImage(image)).catch(() => '')));
    NavigationServices.navigate('ImagesZoomViewer', { imageUrls, activeIndex });
  };

  const Layout = images.length === 1 ? SingleImageLayout : images.length === 2 ? TwoImagesLayout : MultiImagesLayout;
  return <Layout images={images} onClickViewFull={openGallery} onClickRetry={() => onRetrySendImage(message)} />;
}
