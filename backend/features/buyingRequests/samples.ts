/*
 * Builds the sample buying requests from a fixed table, adding ids, pictures and random buyers.
 * Each row consumes numbers from the shared random generator in turn, so the result depends on the
 * order of the rows.
 */
import { CateIds } from '@/models/categoryIds';

import type { Person } from '../../core/db';
import type { Random } from '../../core/random';
import { photoName } from '../pictures/drawing';

import type { WantedItem } from './records';

/**
 * Prices are in thousands, so 900 stands for 900,000. A new row is best added at the end: ids come
 * from the position, and a row in the middle would also shift the random draws of those after it.
 */
const rows: [categoryId: number, emoji: string, title: string, description: string, priceK: number][] = [
  [CateIds.VIHICLE, '🚲', 'Xe đạp đi học', 'Cần xe đạp cho con đi học cấp hai', 900],
  [CateIds.FURNITURES, '🪑', 'Ghế làm việc', 'Tìm ghế có tựa lưng, còn chắc chắn', 350],
  [CateIds.MOBILES, '📱', 'Điện thoại cho ba mẹ', 'Màn hình lớn, loa to, pin còn tốt', 1500],
  [CateIds.BOOKS, '📚', 'Sách giáo khoa lớp 6', 'Cần trọn bộ, không viết vẽ nhiều', 120],
  [CateIds.IT_EQUIPMENTS, '💻', 'Laptop sinh viên', 'Đủ dùng để học và làm văn phòng', 4500],
  [CateIds.BABY_STUFFS, '🧸', 'Đồ chơi cho bé', 'Thú bông sạch sẽ cho bé hai tuổi', 80],
  [CateIds.ELECTONICS, '📷', 'Máy ảnh cũ', 'Mới tập chụp, cần máy kèm ống kính', 3200],
  [CateIds.SHOSES, '👟', 'Giày chạy bộ', 'Size 41, đế chưa mòn nhiều', 450],
  [CateIds.HOUSEWARES, '🍳', 'Chảo chống dính', 'Dùng được trên bếp từ', 150],
  [CateIds.FASHIONS, '🧥', 'Áo khoác ấm', 'Sắp đi Đà Lạt, cần áo size M', 250],
  [CateIds.FURNITURES, '🛋️', 'Sofa nhỏ', 'Dài dưới 1m6, mình tự đến chở', 1800],
  [CateIds.MOBILES, '🎧', 'Tai nghe chụp tai', 'Để học trực tuyến, micro còn rõ', 300],
  [CateIds.ELECTONICS, '📺', 'Tivi 32 inch', 'Cho phòng trọ, còn điều khiển', 1700],
  [CateIds.VIHICLE, '🛵', 'Xe máy đi làm', 'Giấy tờ đầy đủ, máy còn êm', 9000],
  [CateIds.IT_EQUIPMENTS, '🖨️', 'Máy in', 'In đen trắng cho tiệm nhỏ', 1100],
  [CateIds.BOOKS, '📖', 'Truyện thiếu nhi', 'Góp cho tủ sách của khu phố', 30],
  [CateIds.FASHIONS, '👜', 'Túi xách công sở', 'Đựng vừa tài liệu khổ A4', 280],
  [CateIds.BABY_STUFFS, '🍼', 'Máy hâm sữa', 'Còn hoạt động tốt, đã vệ sinh', 200],
];

/**
 * The one picked person guarantees that no request is without a buyer, even if the random
 * selection is empty. That person may be selected again, and the Set then removes the duplicate.
 * This works before the mapping to ids because both draws return the same objects from people.
 */
export const wantedItems = (people: Person[], random: Random): WantedItem[] =>
  rows.map(([categoryId, emoji, title, description, priceK], index) => ({
    id: index + 1,
    categoryId,
    title,
    description,
    price: priceK * 1000,
    imageName: photoName('front', index, [emoji]),
    buyerIds: [...new Set([random.pick(people), ...random.some(people, random.between(0, 0.5))])].map(({ id }) => id),
  }));
