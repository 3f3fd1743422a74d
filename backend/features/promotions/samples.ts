/*
 * Sample banners and a welcome popup. The banners are kept as short rows, which `events` turns
 * into a new list of records at each call, with ids from 1 in row order.
 */
import { CateIds } from '@/models/categoryIds';

import { POSTER_COLOR } from '../pictures/banners';

import type { Promotion, PromotionEvent } from './records';

/**
 * A row without a third value gets no category and so belongs to the home screen.
 */
const rows: [picture: string, payload: PromotionEvent['payload'], categoryId?: number][] = [
  ['banner-auction.jpg', { action: 'BIDDING_LIST_SCREEN' }],
  ['banner-declutter.jpg', { action: 'POST_SCREEN' }],
  ['banner-favourites.jpg', { action: 'OPEN_SCREEN_ANY', id: 'FavoriteList' }],
  ['banner-greetings.jpg', { action: 'CREATE_GREETING_CARD' }],
  ['banner-groups.jpg', { action: 'OPEN_SCREEN_ANY', id: 'GroupManagement' }],
  ['banner-cameras.jpg', { action: 'SEARCH_SCREEN', keyword: 'máy ảnh' }],
  ['banner-sneakers.jpg', { action: 'SEARCH_SCREEN', keyword: 'giày chạy' }, CateIds.SHOSES],
];

export const events = (): PromotionEvent[] =>
  rows.map(([picture, payload, categoryId], index) => ({ id: index + 1, picture, payload, categoryId }));

/**
 * Users who closed this popup are remembered by its id, so a different popup needs a new id to
 * reach them.
 */
export const welcomePromotion: Promotion = {
  id: 1,
  picture: 'poster-welcome.jpg',
  bgColor: POSTER_COLOR,
  button: {
    title: 'Chọn danh mục bạn thích',
    color: '#FFFFFF',
    bgColor: '#323232',
    payload: { action: 'OPEN_SCREEN_ANY', id: 'EditCateHome' },
  },
};
