/*
 * Registers the endpoints through which people react to someone's item: voting it up or down, and
 * asking its seller for an actual photo. Both look the item up with the same function as the
 * product routes, so an unknown id ends in a 404. They change the stored item directly and answer
 * with its resulting state.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { downvoteAProductApi, reportMissProofApi, upvoteAProductApi } from '@/services/product/productApis';

import type { Routes } from '../../core/backend';
import { ok } from '../../core/responses';
import { route } from '../../core/route';
import { notify } from '../notifications/notify';

import { voteStateOf } from './itemDetail';
import { itemOf } from './routes';

export const reactionRoutes: Routes = (app, backend) => {
  const voteApis = [
    [upvoteAProductApi, 'upvotedBy'],
    [downvoteAProductApi, 'downvotedBy'],
  ] as const;
  // One handler serves both directions; they differ only in the list that a vote is added to.
  for (const [api, voters] of voteApis) {
    route(app, api, ({ body, me }) => {
      const item = itemOf(backend, body.productId);
      // This must be read before the lists are filtered. Afterwards the voter is in neither, and a
      // repeated vote would be added again instead of withdrawn.
      const isWithdrawn = item[voters].includes(me.id);
      // Clearing both lists first means that a person is never in both, whichever way they voted
      // before.
      item.upvotedBy = item.upvotedBy.filter(id => id !== me.id);
      item.downvotedBy = item.downvotedBy.filter(id => id !== me.id);
      if (!isWithdrawn) item[voters].push(me.id);
      return ok(voteStateOf(item, me));
    });
  }

  // A buyer's request takes a fixed-price item off sale until its seller adds an actual photo.
  route(app, reportMissProofApi, ({ body, me }) => {
    const item = itemOf(backend, body.id);
    const seller = backend.db.people.find(({ id }) => id === item.sellerId);
    const lacksProof = !item.pictures.some(({ takenByMorvani }) => takenByMorvani);
    // The people are compared as objects, not by id. Once a fixed-price item has lost its on-sale
    // status, further requests stop here and send no notification.
    if (seller && seller !== me && lacksProof && item.statusId === PRODUCT_STATUS.DANG_BAN) {
      // Auctions and public offers keep their status, but their seller is still notified.
      if (item.sellingType === 'PRIVATE') item.statusId = PRODUCT_STATUS.MISSING_PROOF;
      // Read after the change, so that the notification carries the new status.
      const { id: productId, name: productName, statusId } = item;
      const thumbImage = item.pictures[0]?.imageName;
      notify(backend, seller.id, {
        kind: 'ASK_PROOF',
        title: 'Cần ảnh thực tế',
        text: `Có người muốn xem ảnh thực tế của "${productName}".`,
        image: thumbImage,
        data: { productId, productName, statusId, thumbImage },
      });
    }
    return ok({ statusId: item.statusId });
  });
};
