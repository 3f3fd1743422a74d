/*
 * Makes the thread endpoints callable, with toThreadId wrapping the bare id for calls that need
 * nothing else. Most of the work is in creation, whose second callback searches the user's own
 * threads through getMyThreadService and may correct the one it finds through
 * updateAThreadService. Next-thread and count calls pick their endpoint from the query each time.
 */
import { checked } from '@/services/checked';
import { createOnce } from '@/services/createOnce';
import { deleteOnce } from '@/services/deleteOnce';
import { service } from '@/services/service';

import {
  blockAnonymousThreadApi,
  blockAnonymousUserApi,
  type BulletinIndicatorQuery,
  createAThreadApi,
  deleteAThreadApi,
  downVoteThreadApi,
  getANextThreadByGlobalApi,
  getANextThreadByLocationApi,
  getAThreadApi,
  getBulletinIndicatorApi,
  getDuskLeafThread,
  getMembersOfThreadApi,
  getMyCommentApi,
  getMyThreadApi,
  getReportThreadRecordsApi,
  getSaveThread,
  likeUnLikeThreadApi,
  muteAThreadApi,
  type NextThreadQuery,
  reportAThreadApi,
  saveUnSaveThreadApi,
  updateAThreadApi,
  upVoteThreadApi,
} from './forumApis';

const toThreadId = (threadId: number) => ({ threadId });

export const getDuskLeafThreadService = checked(service(getDuskLeafThread));
export const getSaveThreadService = checked(service(getSaveThread));
export const getMyThreadService = checked(service(getMyThreadApi));
export const getMyCommentService = checked(service(getMyCommentApi));

export const getANextThreadService = checked((query: NextThreadQuery) =>
  service(query.type === 'BY_LOCATION' ? getANextThreadByLocationApi : getANextThreadByGlobalApi)(query),
);

/** How many threads are new. */
export const getBulletinIndicatorService = (query: BulletinIndicatorQuery) =>
  service(getBulletinIndicatorApi(query))(query);

const getThread = checked(service(getAThreadApi));
export const getAThreadService = (threadId: number, lat?: number, lng?: number) => getThread({ threadId, lat, lng });

export const updateAThreadService = checked(service(updateAThreadApi));
/**
 * The second function looks for a thread that already has the form's first photo and, if there is
 * one, answers as a successful creation would. With imageNames ['a.jpg', 'b.jpg'] it searches for
 * 'a.jpg'.
 */
export const createAThreadService = createOnce(
  checked(service(createAThreadApi)),
  async ({ description = '', imageNames = [], lat, lng }) => {
    const [photoName] = imageNames;
    // Without a photo there is nothing to recognise a thread by, so no match is reported.
    if (!photoName) {
      return;
    }
    // A single page of 10 is searched; a match further down the list isn't found.
    const { dataArray } = await getMyThreadService({ limit: 10, offset: 0, lat, lng });
    const thread = dataArray?.find(other => other.imageNames?.includes(photoName));
    if (!thread) {
      return;
    }
    // The photo alone made the match, so the text may differ from the form. The images are sent
    // again because the update requires both. If the update fails, this function rejects too.
    if (thread.description !== description) {
      await updateAThreadService({ threadId: thread.id, description, imageNames });
    }
    // The create endpoint declares no data in its response, so a bare code is enough.
    return { responseCode: 200 };
  },
);
export const deleteAThreadService = deleteOnce(checked(service(deleteAThreadApi, toThreadId)));
export const likeUnLikeThreadService = checked(service(likeUnLikeThreadApi, toThreadId));
export const saveUnSaveThreadService = checked(service(saveUnSaveThreadApi, toThreadId));
export const upVoteThreadService = checked(service(upVoteThreadApi, toThreadId));
export const downVoteThreadService = checked(service(downVoteThreadApi, toThreadId));
export const muteAThreadService = checked(service(muteAThreadApi, toThreadId));
export const blockAnonymousThreadService = checked(service(blockAnonymousThreadApi, toThreadId));
export const blockAnonymousUserService = checked(service(blockAnonymousUserApi));
export const getMembersOfThreadService = checked(service(getMembersOfThreadApi));
export const getReportThreadRecordsService = checked(service(getReportThreadRecordsApi));

/**
 * Private, since the exported function takes the id and text as separate arguments.
 */
const reportThread = checked(service(reportAThreadApi));
export const reportAThreadService = (threadId: number, description: string) => reportThread({ threadId, description });
