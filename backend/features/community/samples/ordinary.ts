/*
 * Holds the texts of the official answers and of the threads in groups, and works out the thread
 * ids to which the app's settings and the greeting campaign link. Those ids are not stored with
 * the texts: they follow from the position in faqThreads, and hold only because sampleThreads in
 * index.ts adds these threads before any others. Inserting an answer in the middle moves the later
 * ids along with their links, as both come from the same list. The talks use the markers that
 * addTalk reads.
 */
import type { AppConfig } from '@/models/AppConfig';

import type { SampleThread } from './talks';

/**
 * The configuration keys that end in "Rule". Deriving them from AppConfig lets the type checker
 * reject a link in `linkedFrom` whose key is misspelt or no longer exists.
 */
type RuleName = Extract<keyof AppConfig, `${string}Rule`>;

/** Official answers. The app's configuration and the greeting campaign lead to some of them. */
export const faqThreads: (SampleThread & { linkedFrom?: (RuleName | 'greetings')[] })[] = [
  {
    text: 'Chia sẻ kinh nghiệm gặp mặt mua bán: hẹn chỗ sáng, kiểm tra đồ trước, chuyển tiền sau.',
    photos: [['🤝']],
    talks: [
      ['Hẹn ở sảnh chung cư hoặc quán cà phê là yên tâm nhất.', '+ Chuẩn, có camera nữa.'],
      ['Đồ điện tử thì nhớ đem sạc theo thử luôn nha mọi người.'],
    ],
  },
  {
    text: 'Làm sao để tin đăng được duyệt nhanh? Chụp ảnh thật, đủ sáng và viết rõ chỗ trầy xước.',
    photos: [['📸']],
    talks: [
      ['Tin của mình chụp buổi sáng, mười phút là lên.', 'Cảm ơn bạn đã chia sẻ, ảnh rõ giúp duyệt nhanh hơn nhiều.'],
    ],
  },
  {
    text: 'Quy định về Gợi ý bán đồ: có món hàng xóm đang cần thì bấm "Bán ngay" và chụp ảnh thật. Giá ghi trên gợi ý chỉ để tham khảo.',
    photos: [['🛒']],
    linkedFrom: ['buyingRequestRule'],
  },
  {
    text: 'An tâm thanh toán: Morvani giữ tiền đến khi bạn xác nhận. Hàng không đúng cam kết được hoàn tiền.',
    photos: [['🛡️']],
    linkedFrom: ['safetyPaymentRule', 'refundProcessRule'],
  },
  {
    text: 'Điều khoản thanh toán: đặt cọc 5% hoặc trả toàn bộ trong 24 giờ. Quá hạn, đơn hàng sẽ tự huỷ.',
    photos: [['🧾']],
    linkedFrom: ['paymentProcessRule'],
  },
  {
    text: 'Thể lệ đấu giá: giá đã trả không rút lại được. Ai trả cao nhất khi hết giờ sẽ thắng và thanh toán trong 24 giờ. Mức giá tối đa của bạn luôn được giữ kín.',
    photos: [['🔨']],
    linkedFrom: ['biddingRule'],
    talks: [['Trả giá ở phút cuối có được kéo dài không ạ?', 'Dạ không, phiên kết thúc đúng giờ ghi trên món hàng ạ.']],
  },
  {
    text: 'Vì sao cần xác thực khu vực? Để bạn gặp đúng hàng xóm thật của mình. Bạn chỉ cần mở ứng dụng và xác thực khi đang ở trong khu vực đó.',
    photos: [['📍']],
    linkedFrom: ['verifyLocaleRule'],
  },
  {
    text: 'Gửi thiệp Tết cho hàng xóm: chọn một tấm thiệp, viết lời chúc rồi chia sẻ đường dẫn. Người nhận mở đường dẫn là thấy lời chúc của bạn.',
    photos: [['🧧']],
    linkedFrom: ['greetings'],
    talks: [['Gửi được mấy thiệp vậy ạ?', 'Dạ bao nhiêu cũng được, mỗi lần chia sẻ là một thiệp mới ạ.']],
  },
];

// Official threads come first, so their ids follow from their order.
const idsByLink = Object.fromEntries(
  faqThreads.flatMap(({ linkedFrom = [] }, index) => linkedFrom.map(link => [link, index + 1])),
) as Record<RuleName | 'greetings', number>;

/**
 * Separates the campaign's link from those of the configuration. As the list stands,
 * buyingRequestRule is 3, safetyPaymentRule and refundProcessRule are both 4, paymentProcessRule
 * is 5, biddingRule 6, verifyLocaleRule 7 and the greeting help 8. The cast above promises a
 * number for each key, but the type checker does not verify it: a rule that no answer lists is
 * undefined at run time. If two answers list the same link, the later one wins.
 */
export const { greetings: greetingHelpThreadId, ...ruleThreadIds } = idsByLink;

/**
 * `group` must equal a title in groups.ts, and `by` is the end of a full name; without it the
 * author is random. Earlier entries are mostly more recent, because the age grows with the index.
 * To read a talk, take the second one of the first thread: a commenter asks, "+ @" lets a third
 * neighbour answer with a mention of the commenter, and the next "+" brings in yet another
 * neighbour. In the thread about the bookshelf, "[item]" attaches something the commenter has on
 * sale. sampleThreads appends some random small talk to each.
 */
export const groupThreads: SampleThread[] = [
  {
    text: 'Nhà mình có mười chậu sen đá con, bà con ghé hẻm 42 lấy về trồng nha. Tưới ít thôi là sống khoẻ!',
    group: 'Cây xanh ban công',
    by: 'Bảo Trân',
    photos: [['🪴'], ['🌵'], ['🪴', '🌵']],
    talks: [
      [
        'Cho mình xin hai chậu được không ạ? Chiều mình ghé.',
        'Được nha, mình để sẵn trước cửa.',
        'Dạ cảm ơn chị nhiều!',
      ],
      [
        'Sen đá nhà mình toàn úng rễ, không hiểu sao.',
        '+ @ Bạn trộn thêm đá perlite với đừng để đĩa hứng nước bên dưới.',
        '+ Đúng rồi đó, đất khô hẳn mới tưới.',
      ],
      ['Mình đổi lại bằng ít hạt húng quế được không?', 'Quá được luôn!'],
      ['Nhà hướng tây nắng gắt trồng nổi không mọi người?', '+ Che bớt nắng trưa là ổn bạn ơi.'],
    ],
  },
  {
    text: 'Sáng chủ nhật này ai rảnh qua sân chung cư đổi sách không? Mình đem hai thùng truyện thiếu nhi, ai có tiểu thuyết trinh thám thì mang theo giúp mình với.',
    group: 'Sách cũ chuyền tay',
    by: 'Mỹ Duyên',
    photos: [['📚'], ['📖', '☕']],
    talks: [
      [
        'Có mình! Mình có nguyên bộ Sherlock Holmes đọc xong rồi. [📚]',
        'Trời ơi đúng thứ mình cần, giữ cho mình nha!',
        'Ok, mình kẹp giấy ghi tên chị.',
      ],
      ['Mấy giờ vậy bạn?', 'Từ 8 giờ tới 10 giờ nha.'],
      ['Bé nhà mình lớp hai đọc truyện tranh được không ta?', 'Được chứ, mình có cả một thùng truyện tranh.'],
      ['Trời mưa thì sao?', '+ Mưa thì dời vô sảnh, bảo vệ dễ thương lắm.'],
    ],
  },
  {
    text: 'Có bé nào học bơi ở Yết Kiêu không ạ? Mình muốn rủ đi chung xe cho vui, lớp chiều thứ ba và thứ năm.',
    group: 'Ba mẹ Bình Thạnh',
    by: 'Thu Hà',
    photos: [['🏊', '🥽']],
    talks: [
      [
        'Bé nhà mình học thứ năm, cho đi ké với!',
        'Hay quá, vậy 4 giờ 15 mình ghé đón bé nha.',
        'Cảm ơn chị, để mình gửi bánh cho tụi nhỏ.',
      ],
      [
        'Thầy ở đó có kiên nhẫn không chị? Con mình sợ nước.',
        'Thầy Nghĩa dạy nhẹ nhàng lắm, tuần đầu chỉ chơi với nước thôi.',
      ],
      ['Học phí một khoá khoảng bao nhiêu vậy mọi người?', '+ Khoảng một triệu rưỡi mười hai buổi đó bạn.'],
      ['Nhớ mang kính bơi với khăn lau nha, hồ hơi lạnh.'],
    ],
  },
  {
    text: 'Cung đường 25km qua Thủ Thiêm tuần rồi mát quá. Tuần tới đổi hướng Thanh Đa nhé cả nhà! Ai mới tập cứ đi, có xe hỗ trợ phía sau.',
    group: 'Đạp xe sáng chủ nhật',
    by: 'Duy Khánh',
    photos: [['🚲225'], ['🚴'], ['🌅'], ['🥤']],
    talks: [
      [
        'Mình mới mua xe, đi được 15km là đuối, có theo nổi không?',
        'Nổi mà, nhóm sau đi chậm với dừng uống nước hoài.',
      ],
      [
        'Thanh Đa có quán cháo vịt nữa, khỏi lo bữa sáng 😋',
        '+ Nghe tới cháo vịt là mình có mặt.',
        '@ Chốt, ăn xong mới được về!',
      ],
      ['Nhớ gắn đèn trước với sau nha, 5 giờ rưỡi còn tối lắm.'],
    ],
  },
  {
    text: 'Sáng nay nấu nồi bún riêu hơi lố, còn tầm sáu tô. Nhà nào gần đường Đa Kao ghé lấy lúc 11 giờ nha, nhớ đem theo cà mèn.',
    group: 'Bếp nhà hàng xóm',
    by: 'Thanh Tâm',
    photos: [['🍜'], ['🍅', '🌿'], ['🦀']],
    talks: [
      ['Một tô cho mình với! Đang làm việc ở nhà mà lười nấu quá.', 'Để phần rồi nha.'],
      [
        'Cho xin công thức riêu đi chị ơi, em nấu hoài mà nó không đóng.',
        'Khuấy đều một chiều, thấy nổi là hạ lửa liu riu, đừng đậy nắp nha.',
        'Dạ em ghi lại liền!',
      ],
      ['Hết chưa ạ? 😭', 'Còn đúng một tô, chạy lẹ!'],
    ],
  },
  {
    text: 'Tìm được chủ của chú mèo mướp đi lạc ở bờ kè rồi nha mọi người. Bé tên Mỡ, nhà cách đó có hai con hẻm. Cảm ơn cả xóm đã chia sẻ!',
    group: 'Chó mèo khu mình',
    by: 'Ngọc Ánh',
    photos: [['🐈'], ['🐈', '🏠']],
    talks: [
      ['Mừng quá! Tối qua mình còn cầm đèn đi kiếm. [🔦]', 'Thương ghê, chủ bé gửi lời cảm ơn cả nhà đó.'],
      ['Đeo vòng cổ có số điện thoại cho bé đi ạ.', '+ Nhà mình gắn chip luôn, có một trăm mấy thôi.'],
      ['Nhìn mặt là biết trốn đi chơi chứ lạc gì 😂'],
    ],
  },
  {
    text: 'Quạt cây nhà ai quay yếu thì khoan mua mới: tháo lồng, lau bụi trục, nhỏ hai giọt dầu máy may. Mình làm thử ba cái rồi, chạy êm ru.',
    group: 'Sửa được thì đừng bỏ',
    by: 'Thế Hiển',
    photos: [['🌀'], ['🔧', '🪛']],
    talks: [
      [
        'Quạt nhà mình bật lên chỉ kêu ù ù chứ không quay, có phải vậy không anh?',
        'Cái đó thường do tụ điện, ba chục ngàn một con. Đem qua mình thay giúp cho.',
        'Dạ tối em ghé, em cảm ơn anh!',
      ],
      ['Dầu ăn được không ta?', '@ Đừng nha, dầu ăn để lâu nó dẻo lại còn tệ hơn.'],
      ['Làm theo thành công! Vợ khen cả buổi tối.'],
    ],
  },
  {
    text: 'Cuộn phim đầu tiên chụp trong hẻm nhà. Máy của ông nội để lại, cứ tưởng hư mà chụp lên màu vẫn đẹp.',
    group: 'Máy phim và máy ảnh cũ',
    by: 'Gia Huy',
    photos: [['📷'], ['🎞️'], ['🏮'], ['🚲'], ['🌇']],
    talks: [
      [
        'Màu ấm quá! Bạn dùng phim gì vậy?',
        'Phim 200 loại phổ thông thôi, hết hạn hai năm rồi đó.',
        'Ghê vậy, để mình lục tủ coi còn cuộn nào không.',
      ],
      ['Tráng ở đâu vậy anh?', '+ Quận 3 có tiệm nhỏ làm kỹ lắm, hai ngày là có.'],
      ['Tấm thứ ba đẹp như bìa sách.'],
    ],
  },
  {
    text: 'Bé nhà mình ba tuổi, tới giờ ăn là chạy khắp nhà. Các mẹ có mẹo gì không chia sẻ với mình, chứ mình đuối quá rồi.',
    group: 'Ba mẹ Bình Thạnh',
    by: 'Hải Yến',
    talks: [
      [
        'Nhà mình cho bé tự chọn chén muỗng, ngồi ghế cao, hết ba mươi phút là dọn. Một tuần sau tự ngồi luôn.',
        'Nghe hợp lý quá, mai mình làm liền.',
        '@ Ráng hai ba bữa đầu nha, khóc cũng đừng chạy theo 😅',
      ],
      ['Cho ăn chung bàn với cả nhà đó em, thấy người lớn ăn là nó bắt chước.', 'Dạ cô, để em dời giờ cơm sớm lên.'],
      ['Tắt tivi trước đã!', '+ Cái này đúng nè, tắt tivi là xong một nửa.'],
      ['Con mình năm tuổi vẫn chạy đây, vô hội than chung cho vui.'],
    ],
  },
  {
    text: 'Thanh lý xong tủ đồ sơ sinh, còn dư một bịch khăn sữa và ba cái mũ len chưa dùng. Mẹ nào sắp sinh nhắn mình gửi tặng.',
    group: 'Ba mẹ Bình Thạnh',
    by: 'Thu Hà',
    photos: [['🍼'], ['🧸', '🧦']],
    talks: [['Em gái mình tháng sau sinh, cho mình xin với ạ.', 'Ok em, chị để dành.'], ['Dễ thương quá chị ơi!']],
  },
  {
    text: 'Xin giới thiệu cây cà chua bi đầu mùa trên sân thượng. Ba tháng hứng nước mưa, thành quả là một tô đầy cho bữa tối.',
    group: 'Cây xanh ban công',
    by: 'Hồng Nhung',
    photos: [['🍅'], ['🥗', '🍅']],
    talks: [
      [
        'Chị bón gì mà sai trái vậy?',
        'Vỏ trứng với bã cà phê, mỗi tuần một lần.',
        'Bã cà phê em xin quán đầu hẻm cả bao luôn!',
      ],
      ['Cho mình đặt trước mấy cây con mùa sau nha.', 'Ghi sổ rồi đó 😄 [🌱]'],
      ['Sân thượng nhà mình toàn để đồ cũ, nhìn mà thấy tội lỗi.', '+ Đăng bán hết đi rồi trồng cây!'],
    ],
  },
  {
    text: 'Vừa đọc xong "Tuổi thơ dữ dội", gấp sách lại ngồi im mười phút. Bạn nào muốn đọc tiếp theo thì mình chuyền, chỉ xin đừng gấp góc trang.',
    group: 'Sách cũ chuyền tay',
    by: 'Đình Nam',
    photos: [['📕']],
    talks: [
      ['Cho em đăng ký ạ, em hứa dùng thẻ kẹp sách.', 'Mai thầy để ở phòng bảo vệ toà B cho em.'],
      ['Cuốn này hồi lớp bảy đọc khóc sưng mắt.', '+ Giờ đọc lại vẫn khóc.'],
    ],
  },
  {
    text: 'Hỏi kinh nghiệm: nồi cơm điện bật lên là nhảy nút liền, dây còn tốt. Bỏ thì tiếc mà đem sửa sợ mắc hơn mua mới.',
    group: 'Sửa được thì đừng bỏ',
    photos: [['🍚']],
    talks: [
      [
        'Lau khô đáy nồi với mâm nhiệt trước coi, dính hột cơm là nó nhảy liền.',
        'Trời đúng là có hột gạo cháy dính ở dưới thiệt! [🍚]',
        '@ Vậy là tiết kiệm được mấy trăm rồi nha.',
      ],
      ['Không được thì thay cảm biến nhiệt, tầm năm chục ngàn.'],
    ],
  },
  {
    text: 'Cún nhà mình sợ sấm, cứ mưa lớn là chui gầm giường run bần bật. Có ai từng tập cho bé bớt sợ chưa ạ?',
    group: 'Chó mèo khu mình',
    by: 'Phương Thảo',
    photos: [['🐕'], ['⛈️']],
    talks: [
      ['Mở nhạc nhẹ với kéo rèm lại, ôm bé trong khăn. Nhà mình làm vậy đỡ lắm.', 'Để mình thử, cảm ơn bạn nha.'],
      ['Bác sĩ thú y trên đường Phan Xích Long có tư vấn miễn phí đó.', '+ Bác sĩ đó mát tay thiệt.'],
      ['Con mình thì sợ máy hút bụi 😅 [🐩]'],
    ],
  },
  {
    text: 'Mẹo giữ rau thơm tươi cả tuần: rửa sạch, vẩy ráo, quấn khăn giấy rồi bỏ hộp kín. Mình thử với ngò, húng lủi, tía tô đều ổn.',
    group: 'Bếp nhà hàng xóm',
    by: 'Kim Liên',
    photos: [['🌿'], ['🥬', '🥒']],
    talks: [
      ['Hành lá có được không cô?', 'Được con, mà cắt bỏ rễ trước nha.'],
      ['Khăn giấy ướt thì hai ngày thay một lần là chuẩn.'],
    ],
  },
  {
    text: 'Chiều thứ bảy khu mình có phiên chợ đồ cũ ở sân đình, ai có đồ dư thì mang ra góp vui nha. Tiền chỗ ngồi góp hết vào quỹ học bổng của phường.',
    group: 'Sách cũ chuyền tay',
    by: 'Kim Liên',
    photos: [['🏮'], ['🧺', '📦'], ['🎪']],
    talks: [
      [
        'Có cần đăng ký chỗ trước không cô?',
        'Con nhắn cô cái tên là được, còn tám chỗ.',
        'Dạ con lấy một chỗ bán truyện ạ.',
      ],
      ['Có đồ ăn không ta?', '+ Có gánh chè của dì Tư! [🍧]', '@ Vậy thì chắc chắn đi.'],
      ['Mình đem theo cây đàn, cần nhạc sống thì hú. [🎸]', 'Cần chứ!'],
    ],
  },
  {
    text: 'Dọn nhà cuối năm bán được hơn hai chục món, đủ tiền mua chiếc xe đạp cho con. Mẹo là chụp ảnh buổi sáng và ghi rõ chỗ trầy.',
    group: 'Ba mẹ Bình Thạnh',
    by: 'Thành Đạt',
    photos: [['🧺'], ['🚲', '🎈']],
    talks: [
      ['Bán món gì chạy nhất vậy anh?', 'Đồ chơi gỗ với xe đẩy, đăng buổi sáng chiều có người lấy.'],
      ['Bé thích xe mới không?', 'Ngủ cũng đòi để cạnh giường luôn 😂'],
    ],
  },
  {
    text: 'Lốp trước cứ đi hai tuần lại mềm dù không thủng, có phải do van không các bác?',
    group: 'Đạp xe sáng chủ nhật',
    by: 'Tấn Phát',
    photos: [['🛞']],
    talks: [
      [
        'Nhúng van vô ly nước coi có sủi bọt không.',
        'Sủi thật! Vậy thay ruột hay thay van?',
        'Van rời thì vặn chặt lại trước đã, không được hãy thay.',
      ],
      ['Ruột cao su xì hơi chậm là bình thường, tuần bơm một lần đi bạn.'],
    ],
  },
  {
    text: 'Cuối tuần này mình đi chụp chợ hoa Hồ Thị Kỷ lúc 4 giờ sáng. Ai đi cùng thì mang áo khoác mỏng và phim độ nhạy cao nha.',
    group: 'Máy phim và máy ảnh cũ',
    by: 'Nhật Minh',
    photos: [['💐'], ['🌹', '📷']],
    talks: [
      ['4 giờ sáng là chưa ngủ hay đã dậy 😅', 'Thức luôn cho tiện!'],
      ['Cho mình đi với, mình mới tập chụp thôi.', 'Người mới càng vui, mình cho mượn máy đo sáng.'],
    ],
  },
  {
    text: 'Bạn nào có kệ sách gỗ không dùng nữa thì để lại cho phòng đọc của khu nha. Tụi mình tự chở, tự sơn lại.',
    group: 'Sách cũ chuyền tay',
    by: 'Thuỳ Linh',
    photos: [['📚', '🪜']],
    talks: [
      [
        'Nhà mình có một cái cao mét tám, hơi nặng. Còn món này nhỏ hơn nè. [item]',
        'Nặng cũng lấy! Tối nay tụi mình qua bốn người.',
      ],
      ['Cần sơn thì mình còn nửa thùng màu xanh lá.'],
    ],
  },
  {
    text: 'Tháng này Morvani mở phiên chợ cuối tuần ở năm quận. Ghé gian hàng gần nhà bạn để đổi đồ, uống nước và gặp hàng xóm nhé!',
    group: 'Nhà Duskleaf',
    by: 'Morvani',
    photos: [['🎪'], ['🎈', '🛍️']],
    talks: [
      ['Quận 3 ở chỗ nào vậy ạ?', 'Dạ ở công viên Lê Văn Tám, từ 8 giờ sáng thứ bảy ạ.'],
      ['Năm ngoái đi vui lắm, năm nay đi tiếp.'],
    ],
  },
];
