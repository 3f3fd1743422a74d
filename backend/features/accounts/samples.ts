/*
 * Builds the sample accounts from one table of rows. A row's position decides the person's id,
 * phone number, account type and online time, so a row inserted in the middle shifts these for
 * everyone after it. The same table yields the seller traits when the module loads, keyed by full
 * name, so two rows must not share a name. The current accounts come before the legacy ones in the
 * result, and the helper that picks people for other features depends on that.
 */
import type { Db, Person } from '../../core/db';
import type { Random } from '../../core/random';
import { photoName } from '../pictures/drawing';
import { toSearchText } from '../products/text';

/** Shared by all sample accounts. */
export const SAMPLE_PASSWORD = 'morvani123';

/** Full name, avatar emoji, home district, the categories they mostly sell in, and their bio. */
const rows: [fullname: string, face: string, home: string, categoryIds: number[], intro?: string][] = [
  [
    'Nguyễn Thị Thu Hà',
    '👩🏻',
    'Bình Thạnh',
    [40002, 90002, 90003],
    'Mẹ hai bé, dọn nhà mỗi cuối tuần. Đồ nhà mình giữ kỹ, cần cứ nhắn nha.',
  ],
  [
    'Trần Minh Quân',
    '👨🏻',
    'Phú Nhuận',
    [10001, 50001, 50002],
    'Lập trình viên, hay đổi đồ công nghệ. Đồ bán luôn còn hộp.',
  ],
  ['Lê Ngọc Bảo Trân', '👩🏻‍🎨', 'Quận 3', [40004, 60004, 110003], 'Vẽ minh hoạ, mê cây cảnh và đồ gốm.'],
  [
    'Phạm Văn Hùng',
    '👨🏻‍🔧',
    'Bình Thạnh',
    [100001, 100004],
    'Sửa xe đầu hẻm 12 năm, rành xe cũ. Hỏi gì mình nói thật nấy.',
  ],
  [
    'Võ Thị Kim Liên',
    '👵🏻',
    'Quận 1',
    [60002, 80002],
    'Cô về hưu, bán bớt đồ trong nhà cho gọn. Ghé uống trà rồi coi đồ luôn.',
  ],
  ['Đặng Hoàng Long', '🙋🏻‍♂️', 'Quận 3', [10002, 30101, 30102]],
  ['Huỳnh Mỹ Duyên', '👩🏻‍🏫', 'Phú Nhuận', [30201, 40001], 'Giáo viên tiếng Anh, tủ sách lúc nào cũng tràn.'],
  ['Bùi Quốc Anh', '👨🏻‍🎓', 'Bình Thạnh', [20004, 40003], 'Sinh viên năm cuối, sắp chuyển trọ nên thanh lý dần.'],
  ['Ngô Thanh Tâm', '👩🏻‍🍳', 'Quận 1', [80001, 80002], 'Có tiệm bánh nhỏ ở Đa Kao. Nồi niêu xoong chảo là chuyên môn.'],
  ['Đỗ Gia Huy', '🧔🏻‍♂️', 'Phú Nhuận', [20002, 110001], 'Chơi đàn cuối tuần, sưu tầm máy phim.'],
  ['Hồ Thị Mai Phương', '💁🏻‍♀️', 'Quận 3', [30201, 120203], 'Thích váy áo, mua nhiều hơn mặc.'],
  ['Dương Tấn Phát', '🏃🏻‍♂️', 'Bình Thạnh', [120101, 120102, 120104], 'Chạy bộ bờ kè mỗi sáng, giày nhiều hơn chân.'],
  ['Lý Khánh Vy', '👩🏻‍💼', 'Quận 1', [10003, 30202, 50004]],
  [
    'Phan Đức Thịnh',
    '👨🏻‍💼',
    'Quận 7',
    [30103, 100003, 120103],
    'Làm văn phòng ở Phú Mỹ Hưng, tối mới trả lời tin nhắn được.',
  ],
  [
    'Trương Ngọc Ánh',
    '👩🏻‍⚕️',
    'Bình Thạnh',
    [80003, 120201, 120204],
    'Điều dưỡng, trực đêm nên hẹn buổi chiều giúp mình nhé.',
  ],
  ['Vũ Đình Nam', '👨🏻‍🦳', 'Phú Nhuận', [40001, 110003], 'Thầy giáo về hưu. Sách và cây kiểng, ai hợp thì nhường lại.'],
  ['Mai Xuân Trường', '👨🏻‍🏭', 'Gò Vấp', [100001, 100002]],
  ['Tạ Bích Ngọc', '🙋🏻‍♀️', 'Quận 3', [60001, 60004], 'Chuyển về căn hộ nhỏ, nhiều món đẹp phải chia tay.'],
  ['Lâm Chí Kiên', '👦🏻', 'Quận 10', [20003, 110002], 'Mê máy chơi game đời cũ.'],
  [
    'Cao Thị Hồng Nhung',
    '👩🏻‍🌾',
    'TP. Thủ Đức',
    [80003, 110003],
    'Vườn nhỏ trên sân thượng, chia cây giống cho hàng xóm.',
  ],
  [
    'Nguyễn Hữu Phước',
    '👨🏻‍🎨',
    'Bình Thạnh',
    [60001, 60002],
    'Thiết kế nội thất, có gì dư ở công trình thì để lại giá mềm.',
  ],
  ['Đinh Thuỳ Linh', '👩🏻‍🎓', 'Phú Nhuận', [30203, 30204, 120202]],
  ['Châu Vĩnh Khang', '👨🏻‍🍳', 'Quận 5', [80001], 'Bếp trưởng quán cơm gà, dao kéo mài bén sẵn.'],
  ['Trịnh Thảo My', '👧🏻', 'Bình Thạnh', [50002, 50003, 50004], 'Làm việc tại nhà, nâng cấp góc làm việc liên tục.'],
  ['Hà Văn Sơn', '👨🏻‍🌾', 'Quận 12', [20001, 80004]],
  ['Quách Tuệ Mẫn', '🧑🏻', 'Quận 1', [60004, 80002], 'Học pha cà phê, mê ly tách.'],
  [
    'Nguyễn Nhật Minh',
    '👨🏻‍🎤',
    'Quận 3',
    [20001, 110001],
    'Chơi trong ban nhạc của phường. Đồ nhạc cụ test thoải mái tại nhà.',
  ],
  ['Phùng Thị Yến', '👩🏻‍🦳', 'Bình Thạnh', [90001, 90004], 'Bà ngoại của ba đứa nhỏ, đồ chơi chất đầy nhà.'],
  ['Lưu Trọng Nghĩa', '👨🏻‍🏫', 'Tân Bình', [110002], 'Dạy bơi và cầu lông, lớp thiếu nhi tối thứ ba.'],
  ['Đoàn Cẩm Tú', '🙆🏻‍♀️', 'Phú Nhuận', [30201, 110004], 'May vá ở nhà, nhận sửa đồ luôn nha.'],
  ['Tô Anh Khoa', '💁🏻‍♂️', 'Bình Thạnh', [10003, 30101, 30104]],
  ['Kiều Diễm My', '👩🏻‍✈️', 'Quận 4', [30302, 30304], 'Nhân viên khách sạn, hay đi du lịch bụi.'],
  ['Giang Bảo Châu', '👩🏻‍🔬', 'Quận 10', [10004, 110004]],
  ['Thái Duy Khánh', '👨🏻‍🚒', 'Quận 1', [20002, 100002, 100004], 'Đạp xe cuối tuần, tự bảo dưỡng xe.'],
  ['Nguyễn Lê Phương Thảo', '👩🏻‍🎤', 'Quận 3', [30202, 30301, 30303], 'Đồ mua theo hứng, để lại theo mùa.'],
  ['Triệu Quang Vinh', '🤵🏻‍♂️', 'Tân Phú', [90001, 100003]],
  ['Lương Hải Yến', '👩🏻‍🍼', 'Phú Nhuận', [90001, 90002], 'Bé nhà mình lớn nhanh quá, đồ còn mới tinh.'],
  ['Nghiêm Xuân Bách', '👴🏻', 'Quận 1', [60003], 'Chơi đồng hồ cổ và máy hát. Chỉ bán cho người biết quý.'],
  ['Từ Minh Khuê', '🧑🏻‍🎓', 'Bình Thạnh', [40003, 40004], 'Sinh viên kiến trúc, bán lại dụng cụ vẽ và sách.'],
  [
    'Vương Thế Hiển',
    '👷🏻‍♂️',
    'Gò Vấp',
    [80004, 100003],
    'Thợ sửa nhà, dụng cụ dư thì bán, bạn cần thì mình chỉ cách dùng.',
  ],
  ['Âu Gia Hân', '👩🏻‍🔧', 'Quận 7', [10001, 10004, 20004]],
  ['Nguyễn Thành Đạt', '👨🏻‍🍼', 'Bình Thạnh', [90003, 110002], 'Bố bỉm, mê cắm trại.'],
];

/**
 * Endings of full names, not whole names: 'Thu Hà' marks 'Nguyễn Thị Thu Hà' as a parent. They are
 * compared by exact spelling, accents included, so renaming a person in the table without changing
 * this list drops the trait without an error.
 */
const parents = 'Thu Hà,Kim Liên,Thị Yến,Hải Yến,Thành Đạt,Văn Hùng,Đức Thịnh,Quang Vinh,Cẩm Tú'.split(',');

/** Traits by full name, used to match each item's description to a plausible seller. */
export const sellerTraits = new Map(
  rows.map(([fullname, face, , categoryIds]) => [
    fullname,
    {
      categoryIds,
      isMan: /👨|👴|👦|👷|🧔|♂/u.test(face),
      isParent: parents.some(name => fullname.endsWith(name)),
      isOld: /👴|👵|🦳/u.test(face),
    },
  ]),
);

/**
 * Needs the districts to be in the database already, because each account stores the id of its
 * home district and not the name.
 */
export function people({ districts }: Db, now: Date, random: Random): Person[] {
  // Each home in the table, and 'Bình Thạnh' for the legacy accounts, must equal a district's
  // short name exactly. For an unknown name `find` returns undefined and reading its id throws,
  // which stops the sample data from being built.
  const districtId = (name: string) => districts.find(({ shortName }) => shortName === name)!.id;
  // The current accounts must stay in front, since `neighbours` takes the first `rows.length`
  // people to leave out the legacy ones. Of those two, the PHONE account gets the shared password,
  // while the ZALO account has no phone number and therefore no password, so password sign-in
  // refuses it until it is converted.
  return [...currentAccounts(now, districtId, random), ...legacyAccounts(districtId('Bình Thạnh'))];
}

/** The people who take part in other features' sample data: all but the legacy accounts. */
export const neighbours = (db: Db) => db.people.slice(0, rows.length);

/**
 * The first row, index 0, becomes id 1 with number 0900000001, and the 42nd gets 0900000042. The
 * legacy PHONE account holds 0900000043, so a further row would clash with it. Indexes 4, 9, 14
 * and so on become EMAIL accounts, and indexes 0, 3, 6 and so on publish their number. Last online
 * is 3 minutes ago for index 0, 100 for index 1 and 55 for index 16, where 1552 wraps to 52. That
 * stays below 1503 minutes, well after the joining date, which is at least 20 days back.
 */
const currentAccounts = (now: Date, districtId: (name: string) => number, random: Random): Person[] =>
  rows.map(([fullname, face, home, , intro], index) => {
    // Joins the last two words of the converted name with a dot. People who share those two words
    // would share both the username and the e-mail address built from it, and could no longer be
    // told apart at sign-in.
    const username = toSearchText(fullname).split(' ').slice(-2).join('.');
    // Ids start at 1, as code elsewhere tests an id for truthiness and would take 0 for a missing
    // one.
    const id = index + 1;
    return {
      id,
      accountType: index % 5 === 4 ? 'EMAIL' : 'PHONE_DUSKLEAF',
      username,
      fullname,
      phoneNumber: `09000000${String(id).padStart(2, '0')}`,
      email: `${username}@morvani.test`,
      password: SAMPLE_PASSWORD,
      avatar: photoName('face', index, [face]),
      intro,
      publishPhoneNumber: index % 3 === 0,
      joinedAt: new Date(now.getTime() - random.integer(20, 900) * 24 * 3600_000),
      lastOnlineAt: new Date(now.getTime() - (3 + ((index * 97) % 1500)) * 60_000),
      homeDistrictId: districtId(home),
      districts: [{ districtId: districtId(home), aliasName: 'Nhà', radius: 5, isVerified: true, isCurrent: true }],
    };
  });

/** Account types that the app no longer creates, for trying out their conversion. */
const legacyAccounts = (homeDistrictId: number): Person[] =>
  [
    { id: 901, accountType: 'PHONE' as const, fullname: 'Phạm Thanh Trúc', face: '👩🏻‍💻', phoneNumber: '0900000043' },
    { id: 902, accountType: 'ZALO' as const, fullname: 'Hoàng Quốc Bảo', face: '👨🏻‍💻' },
  ].map(({ face, ...account }) => ({
    ...account,
    username: toSearchText(account.fullname).split(' ').slice(-2).join('.'),
    password: account.phoneNumber && SAMPLE_PASSWORD,
    avatar: photoName('face', account.id, [face]),
    joinedAt: new Date('2020-06-01'),
    homeDistrictId,
    districts: [{ districtId: homeDistrictId, aliasName: 'Nhà', radius: 5, isVerified: true, isCurrent: true }],
  }));
