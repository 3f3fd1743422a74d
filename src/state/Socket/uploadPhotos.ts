import { call, delay, put, race } from 'typed-redux-saga';

import { isConnectionLost, isSessionExpired } from '@/models/ApiError';
import type { ChatImageItem, SendQueueItem } from '@/models/chat/ChatMessage';
import { getReadableUri } from '@/platform/localFiles/localFiles';
import { shrinkForUpload } from '@/platform/photos/photos';
import { uploadImageMultipleSize } from '@/services/imageUpload/imageUpload';
import { isRenewingSession } from '@/services/sessionRenewal';
import { getSocket } from '@/services/socket/socketClient';

import { ChatUpdateImageMessageAction } from '../ChatReducer/actions';

const UPLOAD_TIMEOUT_MS = 60_000;
const MAX_TRIES = 3;
/** Together their pauses outlast the time that the socket may take to notice a lost network. */
const MAX_TRIES_WITHOUT_ANSWER = 7;
const FIRST_PAUSE_MS = 1000;

/** Doesn't run out while the user signs in again. */
function* uploadTimeout() {
  do {
    yield* delay(UPLOAD_TIMEOUT_MS);
  } while (isRenewingSession());
}

const shrink = async ({ uri = '', width, height }: ChatImageItem): Promise<string> =>
  width && height ? shrinkForUpload(await getReadableUri(uri), { width, height }) : uri;

/** Resolves with the uploaded photo's name, or without one, and with how often such an upload may be tried. */
function* upload(photo: ChatImageItem) {
  try {
    const uri = yield* call(shrink, photo);
    const { response } = yield* race({
      response: call(uploadImageMultipleSize, uri),
      timeout: call(uploadTimeout),
    });
    return { imageName: response?.data?.imageName, maxTries: MAX_TRIES };
  } catch (error) {
    if (isSessionExpired(error)) {
      return { maxTries: 1 };
    }
    return { maxTries: isConnectionLost(error) ? MAX_TRIES_WITHOUT_ANSWER : MAX_TRIES };
  }
}

/**
 * Uploads the item's photos in order and returns their names, with an empty one for each photo that keeps failing.
 * Returns undefined if the network is gone.
 */
export function* uploadPhotos({ guid, images: picked = [] }: SendQueueItem) {
  let images = picked;
  for (const [index, photo] of picked.entries()) {
    if (photo.status === 'SUCCESS') {
      continue;
    }
    for (let tries = 1; ; tries++) {
      const { imageName, maxTries } = yield* upload(photo);
      const result: ChatImageItem = { ...photo, imageName, status: imageName ? 'SUCCESS' : 'FAILURE' };
      images = images.map((other, position) => (position === index ? result : other));
      yield* put(ChatUpdateImageMessageAction({ guid, images }));
      if (imageName) {
        break;
      }
      if (!getSocket()?.connected) {
        return undefined;
      }
      if (tries >= maxTries) {
        break;
      }
      yield* delay(FIRST_PAUSE_MS * 2 ** (tries - 1));
    }
  }
  const imageNames = images.map(({ imageName }) => imageName ?? '');
  yield* put(ChatUpdateImageMessageAction({ guid, imageNames }));
  return imageNames;
}
