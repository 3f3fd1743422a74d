/*
 * Builds the sample groups from a fixed table and gives each an owner, random further members and
 * a founding date. The owner is found among the people by the end of their full name, with the
 * official account standing in if nobody matches. The sample threads look up their group by its
 * title, so a title changed here must also be changed there.
 */
import { CATE_GROUP_DUSK_LEAF } from '@/models/ForumGroup';

import type { Person } from '../../../core/db';
import type { Random } from '../../../core/random';
import { photoName } from '../../pictures/drawing';
import type { Group } from '../records';

const DAY_MS = 24 * 3600_000;

/**
 * Used both for the row and for the comparison that sets the category, so that the two cannot
 * drift apart.
 */
const SISTER_GROUP = 'Nhà Duskleaf';

/** The owner is given by the end of their name. */
const rows: [title: string, owner: string, emojis: string[], description: string][] = [
  [
    'Cây xanh ban công',
    'Bảo Trân',
    ['🪴', '🌵'],
    'Chia cây con, đổi hạt giống và cứu những chậu sắp héo. Ban công một mét vuông cũng trồng được!',
  ],
  [
    'Sách cũ chuyền tay',
    'Mỹ Duyên',
    ['📚', '☕'],
    'Đọc xong thì chuyền cho nhà bên. Sáng chủ nhật tuần đầu tháng cả hội hẹn nhau đổi sách ở sân chung cư.',
  ],
  [
    'Ba mẹ Bình Thạnh',
    'Thu Hà',
    ['🧸', '🍼'],
    'Chuyện ăn, chuyện ngủ, chuyện trường lớp của mấy nhóc trong khu. Hỏi gì cũng có người từng trải qua.',
  ],
  [
    'Đạp xe sáng chủ nhật',
    'Duy Khánh',
    ['🚲', '🥤'],
    'Tập trung 5 giờ 30 ở chân cầu Thủ Thiêm, đạp chậm, cười nhiều, xong đi ăn sáng.',
  ],
  [
    'Bếp nhà hàng xóm',
    'Thanh Tâm',
    ['🍲', '🥘'],
    'Nấu dư một phần thì hú nhau. Chỗ khoe món, xin công thức và rủ mua chung đồ tươi ở chợ đầu mối.',
  ],
  [
    'Chó mèo khu mình',
    'Ngọc Ánh',
    ['🐈', '🐕'],
    'Tìm thú lạc, gửi nhờ vài hôm, hỏi bác sĩ thú y nào mát tay. Không mua bán thú cưng trong hội.',
  ],
  [
    'Sửa được thì đừng bỏ',
    'Thế Hiển',
    ['🔧', '🔨'],
    'Quạt không quay, nồi cơm không nhảy, ghế gãy chân: chụp hình lên đây, cả hội chỉ cách sửa trước khi vứt.',
  ],
  [
    'Máy phim và máy ảnh cũ',
    'Gia Huy',
    ['📷', '🎞️'],
    'Tráng phim ở đâu, ống kính nào hợp, cuối tuần đi chụp hẻm nào. Người mới cứ hỏi thoải mái.',
  ],
  [
    SISTER_GROUP,
    'Morvani',
    ['🏡', '🌿'],
    'Tin từ đội ngũ: tính năng mới, lịch phiên chợ và những câu chuyện hay của hàng xóm.',
  ],
];

/**
 * Needs the people to exist already, since owners and members are stored by id. Ids follow from
 * the order of the rows, starting at 1.
 */
export function sampleGroups(now: Date, people: Person[], official: Person, random: Random): Group[] {
  return rows.map(([title, ownerName, emojis, description], index) => {
    // Takes the first person whose full name ends this way, so two people with the same ending
    // would make the result depend on their order.
    const owner = people.find(({ fullname }) => fullname.endsWith(ownerName)) ?? official;
    // The draw may include the owner, who is added separately below; without this filter the
    // owner's id would stand in memberIds twice.
    const others = random.some(people, 0.4).filter(({ id }) => id !== owner.id);
    // The owner comes first in memberIds, so a group has at least one member even if the draw is
    // empty. The minimum age of 40 days keeps each group older than its sample threads, which
    // reach back about 16 days at most.
    return {
      id: index + 1,
      ownerId: owner.id,
      title,
      description,
      cover: photoName('beside', index, emojis),
      categoryId: title === SISTER_GROUP ? CATE_GROUP_DUSK_LEAF : undefined,
      memberIds: [owner, ...others].map(({ id }) => id),
      createdAt: new Date(now.getTime() - random.between(40, 400) * DAY_MS),
    };
  });
}
