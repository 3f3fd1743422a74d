/*
 * Turns compact rows into the sample advertisements, building new records on each call.
 */
import type { Advertisement } from './records';

/**
 * Ids follow the row order, here 9001 to 9006, so inserting a row anywhere but at the end
 * renumbers the ones after it.
 */
const FIRST_ID = 9001;

const rows: [name: string, layoutFormat: '1:1' | '1:2', picture: string, categoryIds: number[], toPrice?: number][] = [
  ['Góc làm việc tại nhà', '1:2', 'banner-work.jpg', [5, 60001]],
  ['Đồ cho bé dưới 200K', '1:1', 'banner-baby.jpg', [9], 200_000],
  ['Đạp xe quanh phố', '1:2', 'banner-bikes.jpg', [100002]],
  ['Kệ sách hàng xóm', '1:1', 'banner-books.jpg', [4]],
  ['Bếp ấm giá mềm', '1:2', 'banner-kitchen.jpg', [80001, 80002]],
  ['Giày đẹp đi tiếp', '1:1', 'banner-shoes.jpg', [12]],
];

export const advertisements = (): Advertisement[] =>
  rows.map(([name, layoutFormat, picture, categoryIds, toPrice], index) => ({
    id: FIRST_ID + index,
    name,
    layoutFormat,
    picture,
    categoryIds,
    toPrice,
  }));
