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
const TRIES = 3;
/** Together their pauses outlast the time that the socket may take to notice a lost network. */
const TRIES_WITHOUT_ANSWER = 7;
const FIRST_PAUSE_MS = 1000;

/** Doesn't run out while the user signs in again. */
function* uploadTimeout() {
  do {
    yield* delay(UPLOAD_TIMEOUT_MS);
  } while (isRenewingSession());
}

const shrink = async ({ uri = '', width, height }: ChatImageItem): Promise<string> =>
  width && height ? shrinkForUpload(await getReadableUri(uri), { width, height }) : uri;

function* upload(photo: ChatImageItem) {
  try {
    const uri = yield* call(shrink, photo);
    const { response } = yield* race({
      response: call(uploadImageMultipleSize, uri),
      timeout: call(uploadTimeout),
    });
    return { imageName: response?.data?.imageName, tries: TRIES };
  } catch (error) {
    if (isSessionExpired(error)) {
      return { tries: 1 };
    }
    return { tries: isConnectionLost(error) ? TRIES_WITHOUT_ANSWER : TRIES };
  }
}

/**
 * Uploads the item's photos in order and returns their names, with an empty one for each photo that keeps failing.
 * Returns undefined if the network is gone.
 */
export function* uploadPhotos({ guid, images: picked = [] }: SendQueueItem) {
  let images = picked;
  for (const [index, photo] of picked.entries()) {
    for (let tried = 1; images[index]!.status !== 'SUCCESS'; tried++) {
      const { imageName, tries } = yield* upload(photo);
      const result: ChatImageItem = { ...photo, imageName, status: imageName ? 'SUCCESS' : 'FAILURE' };
      images = images.map((other, position) => (position === index ? result : other));
      yield* put(ChatUpdateImageMessageAction({ guid, images }));
      if (!imageName && !getSocket()?.connected) {
        return undefined;
      }
      if (imageName || tried >= tries) {
        break;
      }
      yield* delay(FIRST_PAUSE_MS * 2 ** (tried - 1));
    }
  }
  const imageNames = images.map(({ imageName }) => imageName ?? '');
  yield* put(ChatUpdateImageMessageAction({ guid, imageNames }));
  return imageNames;
}
