/*
 * Builds the content blocks that the app requests by key: intro slides, banners, payment texts, an
 * auction quiz and greeting cards. Every call assembles new objects through the helpers at the
 * bottom, which produce rich text documents and picture paths. A path must start with /pictures/
 * or /animations/, because the content routes put the backend's URL in front of those two prefixes
 * only. In the quiz, correctAnswer counts from zero: in the first question, 1 selects the second
 * answer, the highest bid, as its guide says.
 */
import { greetingHelpThreadId } from '../community/samples/ordinary';
import type { PictureSize } from '../pictures/links';

/**
 * A request names its block with one of these strings, so renaming one changes what callers must
 * send. The record built from them is partial with unknown values, so the compiler reports neither
 * a missing block nor a wrong shape inside one.
 */
export type ContentBlockKey =
  | 'KEY_DATA_INTRO_SCREEN'
  | 'KEY_DATA_PERSISTENT_BANNER'
  | 'KEY_DATA_PAYMENT_METHOD'
  | 'KEY_DATA_PAYMENT_TYPE_TRANSFER'
  | 'KEY_DATA_INFO_PAYMENT_MORVANI'
  | 'KEY_DATA_MAKE_KNOW_BIDDING'
  | 'KEY_DATA_TET_SEND_GIFT'
  | 'KEY_DATA_EVENT_CARD';

/** Operator-managed content. File paths are expanded to absolute URLs in the response. */
export const contentBlocks = (): Partial<Record<ContentBlockKey, unknown>> => ({
  KEY_DATA_INTRO_SCREEN: [
    {
      title: richText(dark('Tham gia cộng đồng\nmua bán '), green('trách nhiệm')),
      des: 'Dễ dàng tìm kiếm mặt hàng bạn cần và trao đổi thông tin với hàng xóm xung quanh bạn.',
      imageJson: '/animations/1.json',
    },
    {
      title: richText(dark('Kiểm tra chất lượng\nmặt hàng '), green('tại chỗ.')),
      des: 'Nhắn tin trực tiếp và hẹn gặp mặt người bán để kiểm tra chất lượng mặt hàng.',
      imageJson: '/animations/2.json',
    },
    {
      title: richText(dark('Không sợ '), green('bom hàng\n'), dark('và '), green('tiết kiệm phí ship')),
      des: 'Gặp mặt trực tiếp để lấy hàng giúp bạn tiết kiệm phí ship và tránh bị bom hàng khi là người bán.',
      imageJson: '/animations/3.json',
    },
    {
      title: richText(dark('Đăng bán '), green('miễn phí\n'), dark('mặt hàng không dùng')),
      des: 'Nếu bạn không dùng nữa hoặc dư ra, hãy đăng bán để giải phóng không gian nhà bạn.',
      imageJson: '/animations/4.json',
    },
  ],

  KEY_DATA_PERSISTENT_BANNER: [
    {
      type: 'NEED_UPDATE',
      txtTitle: 'Đã có phiên bản mới',
      txtDes: 'Cập nhật để mua bán nhanh và ổn định hơn.',
      txtBtn: 'Cập nhật',
    },
    {
      type: 'WHAT_NEWS',
      txtTitle: 'Morvani có gì mới?',
      txtDes: 'Xem những thay đổi trong phiên bản này.',
      txtBtn: 'Xem',
    },
    {
      type: 'OFF_NOTIFICATION',
      txtTitle: 'Bạn đang tắt thông báo',
      txtDes: 'Bật thông báo để không bỏ lỡ tin nhắn của người mua và người bán.',
      txtBtn: 'Bật',
    },
  ],

  KEY_DATA_PAYMENT_METHOD: {
    titleNote: text('Morvani giữ tiền của bạn và chỉ chuyển cho người bán sau khi bạn đã nhận đúng hàng.'),
    paymentList: [
      {
        type: 'DEPOSIT',
        title: 'Đặt cọc 5%',
        titleHighLight: 'Phổ biến',
        description: text('Đặt cọc 5% qua Morvani để giữ hàng, phần còn lại trả khi nhận hàng.'),
        content: [
          { icon: 'price_tag', title: 'Chỉ trả trước một phần nhỏ' },
          { icon: 'shield_verified', title: 'Hoàn cọc khi người bán huỷ đơn' },
        ],
      },
      {
        type: 'PAY_ALL',
        title: 'Thanh toán toàn bộ',
        titleHighLight: 'An toàn nhất',
        description: text('Thanh toán toàn bộ qua Morvani, không cần tiền mặt khi nhận hàng.'),
        content: [
          { icon: 'shield_verified', title: 'Được bảo vệ toàn bộ số tiền' },
          { icon: 'person_pin_circle', title: 'Nhận hàng không cần trả thêm' },
        ],
      },
    ],
  },

  KEY_DATA_PAYMENT_TYPE_TRANSFER: [
    { type: 'TRANSFER', title: 'Chuyển khoản ngân hàng', description: 'Xác nhận trong vòng 24 giờ làm việc.' },
    { type: 'PAYME', title: 'Ví PayME', description: 'Thẻ ATM, thẻ quốc tế hoặc số dư ví. Xác nhận ngay.' },
  ],

  KEY_DATA_INFO_PAYMENT_MORVANI: {
    note: 'Vui lòng chuyển đúng số tiền và đúng nội dung để đơn hàng được xác nhận nhanh nhất.',
    name: 'CONG TY MORVANI',
    id: '000123456789',
    bank: 'Ngân hàng Hàng Xóm',
    syntax: 'MORVANI [id]',
  },

  KEY_DATA_MAKE_KNOW_BIDDING: [
    {
      question: question('Khi nào bạn thắng một phiên đấu giá?'),
      answers: ['Khi trả giá đầu tiên', 'Khi trả giá cao nhất lúc phiên kết thúc', 'Khi nhắn tin cho người bán'],
      correctAnswer: 1,
      guide: 'Người trả giá cao nhất lúc phiên kết thúc là người thắng.',
    },
    {
      question: question('Bạn có thể rút lại giá đã trả không?'),
      answers: ['Không', 'Có, bất cứ lúc nào'],
      correctAnswer: 0,
      guide: 'Giá đã trả không rút lại được, hãy cân nhắc trước khi xác nhận.',
      answersNotes: ['', 'Người bán và những người tham gia khác đang tin vào giá của bạn.'],
    },
    {
      question: question('Sau khi thắng, bạn cần làm gì?'),
      answers: ['Chờ người bán giao hàng rồi tính', 'Thanh toán qua Morvani đúng hạn'],
      correctAnswer: 1,
      guide: 'Người thắng thanh toán qua Morvani đúng hạn để giữ quyền mua.',
    },
  ],

  KEY_DATA_TET_SEND_GIFT: {
    imgBg: greetingPicture('background.jpg'),
    primaryColor: '#B3261E',
    txtPlaceHolder: 'Viết lời chúc của bạn',
    txtPlaceHolderColor: '#C98A85',
    imgPlaceHolder: greetingPicture('hint.png', 'sm'),
    imgBtnShare: greetingPicture('share.png', 'md'),
    imgBtnBack: greetingPicture('back.png', 'sm'),
    imgBtnHelp: greetingPicture('help.png', 'sm'),
    imgBtnClose: greetingPicture('close.png', 'sm'),
    imgFooter: greetingPicture('footer.png'),
    bgFooter: '#FFF1C2',
    idForumHelp: String(greetingHelpThreadId),
    arrayData: [greetingCard(1, '#EF5B4E'), greetingCard(2, '#EE9A1E'), greetingCard(3, '#D95C86')],
  },

  KEY_DATA_EVENT_CARD: {
    title: { content: 'Bạn nhận được một lời chúc', color: '#B3261E' },
    backgroundColor: '#FFF1C2',
    imageUrl: greetingPicture('event.png'),
    button: { text: 'Mở lời chúc', textColor: '#FFFFFF', backgroundColor: '#B3261E' },
  },
});

/**
 * Returns a root-relative path: greetingPicture('hint.png', 'sm') gives
 * /pictures/sm/greeting-hint.png, and without a size the folder is lg. The greeting- prefix is
 * added here, so callers leave it out.
 */
const greetingPicture = (name: string, size: PictureSize = 'lg') => `/pictures/${size}/greeting-${name}`;

/**
 * Derives the pictures from the id, and the border and checked colours from one colour. Appending
 * 66 makes an eight-digit hex colour with 40% opacity, such as #EF5B4E66, so the colour must have
 * six digits: #EF5 would become the invalid #EF566.
 */
const greetingCard = (id: number, color: string) => ({
  id,
  imgMain: greetingPicture(`card-${id}.png`),
  imgCenter: greetingPicture(`choice-${id}.png`, 'sm'),
  bgColor: '#FFFFFF',
  borderColor: color,
  bgColorCheck: `${color}66`,
  borderColorCheck: color,
  checkTinColor: '#FFFFFF',
});

/**
 * Puts all runs into a single paragraph. A line break is a newline inside a run's text, not a
 * second block.
 */
const richText = (...runs: object[]) => ({
  object: 'value',
  document: { object: 'document', nodes: [{ object: 'block', type: 'paragraph', nodes: runs }] },
});

/**
 * Leaves out marks, so the run itself sets no colour, size or weight.
 */
const text = (content: string) => richText({ object: 'text', text: content });

/**
 * The bold mark carries no data, unlike the marks of textRun, which each hold a value.
 */
const question = (content: string) =>
  richText({ object: 'text', text: content, marks: [{ object: 'mark', type: 'bold' }] });

/**
 * Takes the style first and the text later, so that one style serves many runs. The size is fixed
 * at 24 for every style, which keeps the differently coloured parts of a title equally large.
 */
const textRun = (color: string, fontWeight: string) => (content: string) => ({
  object: 'text',
  text: content,
  marks: [
    { object: 'mark', type: 'fontcolor', data: { color } },
    { object: 'mark', type: 'fontSize', data: { fontSize: 24 } },
    { object: 'mark', type: 'fontWeight', data: { fontWeight } },
  ],
});

/**
 * This constant is initialised after contentBlocks is defined, which works because that function's
 * body runs only when called. Calling it while this module is still loading would throw a
 * ReferenceError.
 */
const dark = textRun('#323232', '700');
const green = textRun('#00C07B', 'bold');
