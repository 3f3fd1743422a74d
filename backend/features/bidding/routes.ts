/*
 * Serves the list of running auctions for the home page and lets sockets enter and leave the room
 * of one auction.
 */
import { PRODUCT_STATUS } from '@/models/ProductStatus';
import { getBiddingProductsApi } from '@/services/bidding/biddingApis';

import type { Routes } from '../../core/backend';
import { ok } from '../../core/responses';
import { route } from '../../core/route';

import { biddingInfoOf, isRunning } from './auctions';

const MAX_HOME_AUCTIONS = 6;

export const biddingRoutes: Routes = (app, backend) => {
  const { db, live } = backend;

  // Number makes "7" and 7 lead to the same room.
  live.on('JOIN_BIDDING', ({ id }, _person, socket) => socket.join(`auction:${Number(id)}`));
  live.on('LEAVE_BIDDING', ({ id }, _person, socket) => socket.leave(`auction:${Number(id)}`));

  route(app, getBiddingProductsApi, () => {
    // The filter returns a new array, so sorting by the nearest end leaves the stored order alone.
    const running = db.auctions
      .filter(auction => isRunning(auction))
      .sort((one, other) => +one.endAt - +other.endAt)
      .flatMap(auction => {
        const item = db.items.find(({ id }) => id === auction.itemId);
        // An empty array makes flatMap drop auctions whose item is missing or not on sale.
        return item?.statusId === PRODUCT_STATUS.DANG_BAN ? { auction, item } : [];
      });
    const dataArray = running.slice(0, MAX_HOME_AUCTIONS).map(({ auction, item: { id, name, pictures } }) => {
      const { currentPrice, bidNumber, winnerAvatar, startAt, endAt } = biddingInfoOf(backend, auction);
      const imageName = pictures[0]?.imageName;
      return { id, productName: name, imageName, currentPrice, bidNumber, winnerAvatar, startAt, endAt };
    });
    // The number counts all running auctions, not just those listed: with 9 running it is 9,
    // beside 6 entries.
    return { ...ok({ biddingNumber: running.length }), dataArray };
  });
};
