/*
 * Holds the texts of the sample threads that are posted anonymously, and generates the many
 * comments of one especially long thread. Each talk is a list of lines, of which the first becomes
 * a top-level comment and the rest its replies. The markers at the start of a line are read by
 * addTalk in index.ts: "+" brings in a third person and "@" mentions the previous speaker. The
 * long talks are combined from the word lists below by index arithmetic, with random openings and
 * replies.
 */
import type { Random } from '../../../core/random';

import type { SampleThread, Talk } from './talks';

/** Anonymous threads are posted near their authors' homes. */
export const anonymousThreads: SampleThread[] = [
  {
    text: 'Nhà trên lầu kéo ghế lúc 11 giờ đêm mỗi ngày. Nói sao cho khéo để không mất lòng hả mọi người?',
    by: 'Thu Hà',
    talks: [
      [
        'Gửi một bịch đệm chân ghế kèm tờ giấy dễ thương. Nhà mình làm vậy, hôm sau êm luôn.',
        'Ý hay quá, mai mình mua liền!',
        'Nhớ vẽ thêm mặt cười nha 😄',
      ],
      ['Có khi họ không biết nhà dưới nghe rõ vậy đâu.', '+ Đúng, nhà cũ sàn mỏng lắm.'],
      ['Nhờ ban quản lý nhắc chung cả toà, khỏi ai ngại.'],
    ],
  },
  {
    text: 'Có ai nghe tiếng rao "bánh mì Sài Gòn đặc ruột thơm bơ" lúc 6 giờ sáng mà thấy đời nhẹ nhàng không, hay chỉ mình mình?',
    photos: [['🥖']],
    talks: [
      ['Nghe là biết sắp trễ giờ làm 😂', 'Đồng hồ báo thức của cả hẻm!'],
      ['Hồi dọn đi chỗ khác nhớ nhất tiếng rao này.'],
      ['Chú bán bánh mì đó mười mấy năm rồi, dễ thương lắm.', '+ Mua hai ổ là chú cho thêm một ổ nhỏ.'],
    ],
  },
  {
    text: 'Đường Nơ Trang Long ngập tới nửa bánh xe rồi nha mọi người, ai sắp về thì đi vòng hướng Phan Văn Trị.',
    photos: [['🌧️', '🛵']],
    talks: [
      ['Cảm ơn bạn, vừa kịp quay đầu!', 'May quá, đi cẩn thận nha.'],
      ['Phan Văn Trị cũng kẹt cứng rồi ạ.', '+ Đi đường Bình Lợi thoáng hơn đó.'],
      ['Xe chết máy đầu hẻm 150, có chú sửa xe đang phụ miễn phí.'],
      ['Nước rút rồi nha, 7 giờ 40.'],
    ],
  },
  {
    text: 'Mới thất nghiệp tuần rồi, chưa dám nói với ba mẹ. Viết ra đây cho nhẹ lòng thôi.',
    talks: [
      [
        'Ôm bạn một cái. Năm ngoái mình cũng vậy, ba tháng sau có chỗ tốt hơn.',
        'Cảm ơn bạn nhiều, đọc mà muốn khóc.',
        'Khóc xong ăn tô phở rồi tính tiếp nha.',
      ],
      [
        'Bạn làm ngành gì? Công ty mình đang tuyển nhân viên kho.',
        'Mình làm kế toán ạ.',
        'Có luôn vị trí kế toán kho đó, để lại tin nhắn nha.',
      ],
      ['Ba mẹ thương mình nhiều hơn mình nghĩ đó.'],
    ],
  },
  {
    text: 'Ai nuôi gà trong hẻm mà 3 giờ sáng nó gáy vậy trời. Gà gì mà lệch múi giờ.',
    photos: [['🐓']],
    talks: [
      [
        'Gà nhà mình đó, xin lỗi cả xóm. Cuối tuần này nó về quê rồi ạ.',
        'Trời, không ngờ gặp chủ gà thiệt 😂 Không sao đâu bạn!',
        'Để mình gửi trứng tạ lỗi.',
      ],
      ['Gà kiểu này đi làm ca đêm được.'],
    ],
  },
  {
    text: 'Cho hỏi khu mình có chỗ nào ngồi làm việc yên tĩnh, wifi khoẻ mà không phải mua nước liên tục không?',
    photos: [['💻', '☕']],
    talks: [
      [
        'Thư viện quận bạn ơi, mát, có ổ điện, miễn phí.',
        'Ủa thư viện mở cả thứ bảy hả bạn?',
        'Mở tới 5 giờ chiều đó.',
      ],
      ['Quán sân vườn cuối đường, gọi một ly ngồi tới chiều chủ còn châm trà.'],
    ],
  },
  {
    text: 'Cảm ơn người đã nhặt được ví của mình và gửi lại ở tiệm tạp hoá đầu hẻm, còn nguyên từng tờ. Sài Gòn dễ thương quá!',
    photos: [['👛']],
    by: 'Thu Hà',
    talks: [
      ['Đọc mà ấm lòng.', 'Mình mua bánh gửi cô tạp hoá rồi mà người đó không chịu để lại tên.'],
      ['Người tốt còn nhiều lắm.'],
      ['Mình là cháu cô tạp hoá nè, bánh ngon lắm ạ 😆', 'Haha vậy là đúng địa chỉ rồi.'],
    ],
  },
  {
    text: 'Tiệm sửa đồng hồ nào gần Phú Nhuận còn sửa đồng hồ cót vậy mọi người? Kỷ vật của ngoại nên mình không dám đưa đại.',
    photos: [['🕰️']],
    talks: [
      [
        'Ông cụ ngồi góc chợ Phú Nhuận, sửa trước mặt mình luôn, yên tâm lắm.',
        'Ông có nghỉ ngày nào không bạn?',
        'Chỉ nghỉ mùng một với rằm thôi.',
      ],
      ['Nhớ chụp hình máy bên trong trước khi đưa nha.'],
    ],
  },
  {
    text: 'Tối nay trăng tròn đẹp lắm, tắt đèn ban công ra ngắm năm phút đi cả nhà.',
    photos: [['🌕']],
    talks: [['Vừa ra ngó, đẹp thiệt!'], ['Nhà mình bị toà nhà mới che mất rồi 🥲', '+ Qua công viên ngắm ké đi bạn.']],
  },
  {
    text: 'Góp ý nhỏ: thùng rác đầu hẻm đầy từ thứ hai, mình gọi phường rồi, chiều nay có xe tới. Mấy nhà ráng giữ rác trong nhà thêm chút nha.',
    talks: [
      ['Cảm ơn bạn đã gọi, tuần nào cũng đợi ai đó gọi trước.', 'Mai mốt mình thay phiên nha 😄'],
      ['Xe tới rồi, sạch bóng.'],
    ],
  },
  {
    text: 'Có nên mở tiệm cà phê nhỏ ở Gò Vấp thời điểm này không? Vốn 150 triệu, mình pha ổn nhưng chưa từng bán.',
    by: 'Xuân Trường',
    talks: [
      ['Bán xe đẩy ba tháng trước đã, đỡ mất tiền mặt bằng.', 'Mình cũng đang nghiêng về hướng này.'],
      ['Mình từng mở và đóng sau tám tháng. Tiền nhà ăn hết lời, bạn tính kỹ khoản đó nha.'],
    ],
  },
  {
    text: 'Lần đầu nấu cơm cho người yêu, cháy hai món, mặn một món. Người ta vẫn ăn hết. Cưới được chưa mọi người?',
    photos: [['🍳', '🔥']],
    talks: [
      ['Cưới liền!', 'Để mình học nấu canh trước đã 😂'],
      ['Ăn hết món mặn là thương thiệt đó.'],
      ['Chồng mình hồi đó cũng vậy, giờ ổng nấu cho mình ăn.'],
    ],
  },
];

/**
 * Kept out of anonymousThreads because its talks come from longTalks, which needs the random
 * source. The text promises to try each place and report back, and the lines in `reports` keep
 * that promise.
 */
export const longThread: SampleThread = {
  text: 'Mình mới dọn về Bình Thạnh, ăn cơm hộp riết ngán quá. Mỗi nhà kể một quán ruột trong khu đi, mình hứa ăn thử từng quán rồi báo cáo!',
  by: 'Quốc Anh',
  photos: [['🍜']],
};

/**
 * Twenty names, split at the commas. A stray comma would add an empty name, on which dish[0] is
 * undefined and the lower-casing in longTalks throws. Each name starts with a capital because it
 * may open the sentence.
 */
const dishes =
  'Bún bò,Phở gà,Cơm tấm,Bánh canh cua,Hủ tiếu gõ,Bún thịt nướng,Cháo lòng,Bánh xèo,Mì Quảng,Bún đậu,Cơm gà,Bò kho,Bánh cuốn,Gỏi cuốn,Ốc hấp sả,Chè bưởi,Xôi mặn,Bánh mì chảo,Lẩu cá kèo,Súp cua'.split(
    ',',
  );
/**
 * Thirteen places. The length matters to longTalks, which walks the list in steps of 5: a length
 * divisible by 5 would leave some places unused.
 */
const places = [
  'đầu hẻm 42',
  'sau chợ Bà Chiểu',
  'dưới chân cầu Bông',
  'cạnh trường tiểu học',
  'đường Vạn Kiếp',
  'hẻm 18 Phan Đăng Lưu',
  'đối diện nhà văn hoá',
  'bờ kè Hoàng Sa',
  'góc Lê Quang Định',
  'trong cư xá Thanh Đa',
  'kế tiệm thuốc tây',
  'ngay bến xe buýt',
  'đường Nguyễn Gia Trí',
];
/**
 * Eleven endings, walked in steps of 3, so the length should not become a multiple of 3. Each
 * starts in lower case because it follows a comma.
 */
const praises = [
  'nước dùng ngọt xương, ăn xong húp cạn.',
  'cô chủ nhớ mặt khách, lần hai là khỏi cần dặn.',
  'ba mươi lăm ngàn mà no tới chiều.',
  'đi trước 8 giờ, trễ là chỉ còn cái nồi.',
  'rau sống sạch, nước chấm pha vừa miệng.',
  'quán ba đời rồi, nội mình ăn từ hồi còn trẻ.',
  'chỗ ngồi hơi nóng nhưng đáng đồng tiền.',
  'nhớ xin thêm chén tóp mỡ.',
  'tối thứ sáu đông lắm, nên mua mang về.',
  'ăn một lần là ghiền, mình đi tuần ba bữa.',
  'có bàn ghế thấp cho con nít, tiện lắm.',
];
/**
 * The empty opening is listed twice to make it more frequent than any single phrase. The others
 * end with a space, as the dish is appended directly.
 */
const openings = ['', '', 'Không thể thiếu: ', 'Mình bầu cho ', 'Thử đi bạn: ', 'Nhà mình mê '];
/**
 * Replies from bystanders: longTalks puts "+" before them, so the speaker is neither the thread's
 * author nor the one who wrote the comment.
 */
const answers = [
  'Chỗ này có bán buổi tối không bạn?',
  'Mình ăn ở đó rồi, xác nhận ngon!',
  'Quán này nghỉ thứ hai nha, mình từng đi hụt.',
  'Giá mới lên năm ngàn rồi, vẫn rẻ chán.',
  'Có chỗ để xe không ta?',
  'Nghe tả mà đói bụng ngang.',
  'Cuối tuần rủ cả nhà đi thử.',
  'Bên đó làm cay không bạn? Bé nhà mình ăn không được cay.',
  'Đúng quán ruột của mình, suỵt, đừng chỉ nhiều người quá 🤫',
  'Hôm qua mình vừa ghé, phải đợi mười phút mà đáng.',
];
/**
 * Replies in the voice of the thread's author, who said they would try the places. They land on
 * the author's turns, as explained in longTalks.
 */
const reports = [
  'Báo cáo: đã ăn thử, chấm 9 điểm!',
  'Ghi vô danh sách rồi, tuần này tới lượt.',
  'Trưa nay mình đi liền, cảm ơn bạn!',
  'Ăn rồi nha, về mà còn nhớ mùi.',
];

/**
 * At the default limit of 10 in pageFrom this makes 19 pages, and even at its maximum of 100 the
 * comments do not fit on one.
 */
const LONG_THREAD_COMMENTS = 190;

/** Several hundred comments and replies, for trying out paging. */
export function longTalks(random: Random): Talk[] {
  // The three lists have 20, 13 and 11 entries, without a common factor, so the same combination
  // returns only after 20 × 13 × 11 = 2860 comments, far beyond 190. For example, index 1 takes
  // dish 7, place 5 and praise 3: "Bánh xèo", "hẻm 18 Phan Đăng Lưu" and the advice to go before
  // 8.
  return Array.from({ length: LONG_THREAD_COMMENTS }, (_, index) => {
    // Steps without a common factor with the lists' lengths, so that hardly any comment repeats.
    const dish = dishes[(index * 7) % dishes.length]!;
    // Drawn at random, not by index, so the openings form no visible pattern.
    const opening = random.pick(openings);
    const place = places[(index * 5) % places.length]!;
    // After an opening the dish stands in mid-sentence and loses its capital: "Mình bầu cho " and
    // "Bánh xèo" give "Mình bầu cho bánh xèo". Only the first letter changes, so the name in "Mì
    // Quảng" keeps its capital.
    const text = `${opening}${opening ? dish[0]!.toLowerCase() + dish.slice(1) : dish} ${place}, ${praises[(index * 3) % praises.length]}`;
    // Every now and then a comment has more replies than fit on a page.
    const replyCount = index % 40 === 12 ? 24 : random.integer(0, 2) * random.integer(0, 2);
    // Indexes 12, 52, 92, 132 and 172 get 24 replies; elsewhere the product of two small draws is
    // often 0. Every fourth reply, at turns 2, 6, 10 and so on, is a report. In the finished talk
    // the comment comes first, so these lines stand at 3, 7, 11, which are odd and thus spoken by
    // the thread's author in addTalk. Changing the remainder would give the reports to somebody
    // else.
    const replies = Array.from({ length: replyCount }, (_reply, turn) =>
      turn % 4 === 2 ? `@ ${random.pick(reports)}` : `+ ${random.pick(answers)}`,
    );
    // The comment must come first: addTalk makes the first line the parent of the others.
    return [text, ...replies];
  });
}
