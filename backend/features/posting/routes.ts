/*
 * Lets a signed-in person post an item and lets its seller edit it. Both routes take the seller's
 * fields from `itemFields` and the recording from `soundPathOf`, and both change the database only
 * after those have accepted the body.
 */
import { isSold, PRODUCT_STATUS } from '@/models/ProductStatus';
import { postProductApi, updateAProductApi } from '@/services/posting/postingApis';

import type { Routes } from '../../core/backend';
import { nextId } from '../../core/db';
import { ok, Refusal } from '../../core/responses';
import { route } from '../../core/route';
import { sendKeywordAlerts } from '../keywords/alerts';
import { distanceBetween, placeOf } from '../locale/places';
import type { Item } from '../products/records';
import { itemOf } from '../products/routes';

import { itemFields, soundPathOf } from './itemFields';

export const postingRoutes: Routes = (app, backend) => {
  const { db } = backend;

  route(app, postProductApi, ({ body, me }) => {
    const place = placeOf(body);
    if (!place) {
      throw new Refusal(400, 'Không xác định được khu vực của bạn');
    }
    // Without a starting value, `reduce` begins with the first district, so the list must not be
    // empty. On a tie the earlier district stays.
    const district = db.districts.reduce((nearest, other) =>
      distanceBetween(place, other) < distanceBetween(place, nearest) ? other : nearest,
    );
    // Deleted items are passed to `nextId` as well, so that their ids count when a new one is
    // chosen.
    const item: Item = {
      ...itemFields(db, body),
      ...place,
      id: nextId([...db.items, ...db.deletedItems]),
      sellerId: me.id,
      districtId: district.id,
      audioUrl: soundPathOf(db, body.audioUrl),
      sellingType: 'PRIVATE',
      statusId: PRODUCT_STATUS.DANG_BAN,
      views: 0,
      upvotedBy: [],
      downvotedBy: [],
      createdAt: new Date(),
    };
    db.items.push(item);
    sendKeywordAlerts(backend, item);
    return ok();
  });

  route(app, updateAProductApi, ({ body, me }) => {
    const item = itemOf(backend, body.id);
    if (item.sellerId !== me.id) {
      throw new Refusal(403, 'Bạn không phải là người bán mặt hàng này');
    }
    if (isSold(item.statusId)) {
      throw new Refusal(409, 'Không thể chỉnh sửa mặt hàng đã bán');
    }
    // An omitted URL keeps the present recording, while an empty one makes `soundPathOf` return
    // undefined and so clears it.
    const audioUrl = body.audioUrl === undefined ? item.audioUrl : soundPathOf(db, body.audioUrl);
    // The fields are replaced as a whole: an attribute left out of the body is lost. Position,
    // district and votes stay as they were.
    Object.assign(item, itemFields(db, body), { audioUrl });
    if (body.allowPublicOffer && item.sellingType === 'PRIVATE') {
      item.sellingType = 'PUBLIC_OFFER';
    }
    return ok();
  });
};
