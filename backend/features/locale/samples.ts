/*
 * Supplies the sample districts of the city from a table of rows. The coordinates double as the
 * centre sites of the map in `cityMap.ts`, so moving one also moves the district's borders.
 */
import type { District } from './records';

/** Display name, latitude, longitude and default search radius in km. */
const rows: [name: string, lat: number, lng: number, radius: number][] = [
  ['Quận 1', 10.7757, 106.7004, 3],
  ['Quận 3', 10.7844, 106.6844, 3],
  ['Quận 4', 10.7592, 106.7049, 3],
  ['Quận 5', 10.7561, 106.6704, 3],
  ['Quận 6', 10.7481, 106.6352, 3],
  ['Quận 7', 10.734, 106.7216, 5],
  ['Quận 8', 10.7241, 106.6286, 5],
  ['Quận 10', 10.7746, 106.668, 3],
  ['Quận 11', 10.763, 106.65, 3],
  ['Quận 12', 10.8672, 106.6413, 5],
  ['Bình Tân', 10.7653, 106.604, 5],
  ['Bình Thạnh', 10.8106, 106.7091, 5],
  ['Gò Vấp', 10.8387, 106.6653, 5],
  ['Phú Nhuận', 10.7992, 106.6803, 3],
  ['Tân Bình', 10.8015, 106.6526, 5],
  ['Tân Phú', 10.7901, 106.6282, 5],
  ['TP. Thủ Đức', 10.8494, 106.7537, 10],
  ['Bình Chánh', 10.6874, 106.5938, 10],
  ['Cần Giờ', 10.4114, 106.9547, 15],
  ['Củ Chi', 10.9733, 106.4933, 15],
  ['Hóc Môn', 10.8863, 106.5923, 10],
  ['Nhà Bè', 10.6953, 106.74, 10],
];

/** Districts that aren't open for trading yet; users can request that they open. */
const closed = ['Cần Giờ', 'Củ Chi'];

/**
 * Ids follow the row order: Quận 1 gets 1 and Quận 3 gets 2. Inserting a row shifts the ids after
 * it. Names in `closed` must match a row exactly to take effect.
 */
export const districts = (): District[] =>
  rows.map(([shortName, lat, lng, radius], index) => ({
    id: index + 1,
    shortName,
    city: 'Thành phố Hồ Chí Minh',
    lat,
    lng,
    radius,
    isOpened: !closed.includes(shortName),
  }));
