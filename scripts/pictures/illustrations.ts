import { AppColors } from '../../src/theme/colors';

import { ribbon, stamp, tornEdge } from './badges';
import { type Backdrop, drawElement, scene, type SceneElement } from './scene';
import { box, circle, emoji, type Glyph, glyph, label, logoMark, svg } from './svg';

const { black, primary_green, primary_pink, primary_yellow, secondary_green, tertiary_grey_2, tertiary_grey_3 } =
  AppColors;

type Platform = 'ios' | 'android';

/** Instructions for the phone's settings, one row per step. */
const steps = (...rows: [Glyph, string][]) =>
  scene(
    600,
    600,
    'yellow',
    ...rows.flatMap(([name, text], index) => {
      const y = 95 + index * 145;
      return [
        box(50, y, 500, 118, 24, 'white', `stroke="${tertiary_grey_2}" stroke-width="2"`),
        circle(108, y + 59, 30, primary_yellow),
        label(`${index + 1}`, 108, y + 71, 34, black),
        glyph(name, { color: primary_green, size: 56, x: 158, y: y + 31 }),
        label(text, 232, y + 69, 27, black, 'start'),
      ];
    }),
  );

const phones: Record<Platform, { corner: number; camera: string; switchOn: string[] }> = {
  ios: {
    corner: 48,
    camera: box(255, 62, 90, 22, 11, black),
    switchOn: [box(256, 424, 88, 48, 24, primary_green), circle(320, 448, 20, 'white')],
  },
  android: {
    corner: 32,
    camera: circle(300, 72, 9, black),
    switchOn: [box(258, 432, 84, 32, 16, primary_green, 'opacity="0.4"'), circle(324, 448, 24, primary_green)],
  },
};

/** A phone showing a permission, with the platform's switch turned on. */
const permission = (platform: Platform, character: string, backdrop: Backdrop) => {
  const { corner, camera, switchOn } = phones[platform];
  return scene(
    600,
    600,
    backdrop,
    box(164, 36, 272, 528, corner, 'white', `stroke="${black}" stroke-width="12"`),
    camera,
    [character, 300, 230, 190],
    box(216, 350, 168, 14, 7, tertiary_grey_2),
    box(240, 378, 120, 14, 7, tertiary_grey_3),
    ...switchOn,
  );
};

/** A full-screen explanation in numbered steps. */
const help = (title: string, ...steps: [emoji: string, heading: string, ...lines: string[]][]) =>
  svg(
    621,
    1104,
    box(0, 0, 621, 1104, 0, AppColors.secondary_yellow),
    label(title, 310, 200, 40, black),
    ...steps.flatMap(([character, heading, ...lines], index) => {
      const y = 370 + index * 260;
      return [
        circle(135, y, 90, 'white'),
        emoji(character, 135, y, 120),
        circle(66, y - 62, 26, primary_yellow),
        label(`${index + 1}`, 66, y - 52, 30, black),
        label(heading, 250, y - 20, 30, primary_green, 'start'),
        ...lines.map((line, row) => label(line, 250, y + 18 + row * 32, 22, black, 'start')),
        index < steps.length - 1 ? glyph('arrow-downward', { size: 48, x: 111, y: y + 106 }) : '',
      ];
    }),
  );

/** Confetti behind the outcome of an auction. */
const banner = (width: number, height: number, ...elements: SceneElement[]) => {
  const colors = [primary_yellow, primary_green, primary_pink] as const;
  const confetti = Array.from({ length: 36 }, (_, index) => {
    const x = (((index * 61) % 100) / 100) * (width - 12);
    const y = (((index * 37 + 11) % 100) / 100) * (height - 8);
    return box(x, y, 11, 6, 2, colors[index % 3]!, `opacity="0.4" transform="rotate(${index * 47} ${x + 5} ${y + 3})"`);
  });
  return svg(width, height, ...confetti, ...elements.map(drawElement));
};

/** The illustrations of `ImagesPNG`, by file name. */
export const designKitImages: Record<string, string> = {
  logo: svg(288, 288, logoMark(288)),
  onboard_location: scene(600, 440, 'green', ['🗺️', 300, 255, 290], ['📍', 320, 150, 150], ['🏘️', 130, 330, 130]),
  hands_point: scene(480, 360, 'yellow', ['📂', 240, 180, 180], ['👉', 80, 200, 96], ['👈', 400, 200, 96]),
  need_verify: scene(510, 420, 'yellow', ['🏠', 230, 240, 250], ['📍', 360, 130, 150], ['✅', 390, 320, 90]),
  location_ios: steps(
    ['my-location', 'Chọn Vị trí'],
    ['check-circle', 'Khi dùng ứng dụng'],
    ['store', 'Quay lại Morvani'],
  ),
  location_android: steps(['tune', 'Chọn Quyền'], ['place', 'Chọn Vị trí'], ['check-circle', 'Chọn Cho phép']),
  invite_friend: scene(600, 440, 'pink', ['💌', 300, 230, 220], ['👋', 130, 280, 120], ['🙋', 470, 270, 140]),
  hand_locale: scene(510, 420, 'green', ['🫴', 240, 290, 230], ['📍', 275, 140, 180]),
  'morvani-converting': scene(
    600,
    600,
    'yellow',
    ['🧑', 150, 300, 200],
    glyph('arrow-forward', { color: primary_green, size: 90, x: 262, y: 255 }),
    logoMark(210, primary_yellow, black, 350, 195),
  ),
  group_empty_share: scene(480, 360, 'green', ['📰', 240, 190, 200], ['📣', 100, 130, 100, -8], ['💬', 385, 120, 90]),
  empty_group: scene(480, 360, 'yellow', ['🧑‍🤝‍🧑', 230, 180, 210], ['🔍', 350, 250, 120]),
  emptyComment: scene(480, 360, 'yellow', ['💬', 230, 180, 220], ['✏️', 370, 250, 110]),
  box_empty: scene(480, 360, 'yellow', ['📦', 240, 190, 220], ['✨', 370, 100, 80]),
  win_bidding: banner(640, 126, ['🏆', 480, 63, 100]),
  not_win_bidding_bg: banner(808, 126),
  as_cover_tag: ribbon('ẢNH BÌA', primary_green),
  buyer_empty: scene(480, 360, 'pink', ['🛒', 250, 190, 200], ['🔍', 120, 240, 110], ['❓', 380, 100, 80]),
  audio_shoud_know: scene(600, 405, 'yellow', ['🎤', 300, 205, 220], ['👟', 130, 270, 130], ['💬', 460, 130, 120]),
  audio_shoud_know_2: scene(600, 405, 'green', ['🎧', 300, 200, 220], ['😊', 470, 260, 120], ['❤️', 140, 140, 90]),
  force_update: scene(600, 600, 'yellow', ['🏘️', 330, 250, 300], ['🚚', 220, 420, 210]),
  onboarding_nopost: scene(
    600,
    440,
    'yellow',
    ['🛋️', 300, 270, 260],
    ['👕', 130, 170, 120, -8],
    ['📷', 310, 110, 120],
    ['👟', 480, 180, 120],
  ),
};

/** The illustrations of `ImagesAsset`, by file name. */
export const images: Record<string, string> = {
  lost_internet: scene(480, 400, 'pink', ['🔌', 240, 205, 270], ['⚡', 370, 110, 90, 10]),
  occurred_error: scene(480, 400, 'pink', ['🛠️', 230, 200, 220], ['⚠️', 370, 290, 110]),
  camera_permission_ios: permission('ios', '📷', 'yellow'),
  camera_permission_android: permission('android', '📷', 'yellow'),
  library_permission_ios: permission('ios', '🖼️', 'green'),
  library_permission_android: permission('android', '🖼️', 'green'),
  rate_request: scene(
    600,
    440,
    'yellow',
    ['🙂', 300, 250, 210],
    ...[-2, -1, 0, 1, 2].map(place => ['⭐', 300 + place * 92, 90 + place * place * 12, 84] as const),
  ),
  not_happy: scene(600, 440, 'pink', ['😢', 300, 220, 240], ['💔', 460, 140, 90]),
  happy_app: scene(600, 440, 'green', ['🥳', 300, 220, 250], ['🌟', 130, 150, 100], ['❤️', 470, 150, 90]),
  notification_permission_android: permission('android', '🔔', 'pink'),
  notification_permission_ios: permission('ios', '🔔', 'pink'),
  boost_collection: scene(600, 440, 'green', ['🚀', 300, 210, 240], ['👀', 130, 290, 110], ['👜', 470, 300, 120]),
  boost_card: svg(
    764,
    560,
    box(2, 2, 760, 556, 32, 'white', `stroke="${primary_green}" stroke-width="4"`),
    `<path d="M2 420Q380 300 762 400V526a32 32 0 0 1-32 32H34a32 32 0 0 1-32-32z" fill="${secondary_green}"/>`,
  ),
  'group-281': scene(600, 480, 'yellow', ['🤳', 270, 250, 280], ['🪪', 450, 160, 140, 8]),
  'group-61': scene(600, 480, 'pink', ['🪪', 290, 240, 270], ['❌', 430, 340, 110]),
  'group-39': scene(600, 480, 'green', ['🪪', 290, 240, 270], ['✅', 430, 340, 120], ['🎉', 140, 130, 110]),
  'group-181': scene(600, 480, 'yellow', ['🪪', 290, 240, 270], ['🔍', 430, 320, 150]),
  'group-100': scene(600, 600, 'yellow', ['🤝', 300, 330, 300], ['🌟', 300, 140, 150]),
  'group-309': scene(600, 600, 'pink', ['❤️', 300, 250, 260], ['🛍️', 410, 410, 180]),
  'group-214': scene(600, 600, 'yellow', ['📭', 300, 310, 300], ['🌟', 440, 150, 100]),
  'group-237': scene(600, 480, 'yellow', ['📦', 280, 270, 240], ['⏱️', 430, 160, 150]),
  update_app_bg: scene(
    600,
    480,
    'green',
    box(208, 56, 184, 368, 36, 'white', `stroke="${black}" stroke-width="10"`),
    box(264, 76, 72, 16, 8, black),
    logoMark(128, primary_yellow, black, 236, 150),
    box(240, 322, 120, 14, 7, tertiary_grey_3),
    box(240, 322, 84, 14, 7, primary_green),
    ['🚀', 428, 196, 176],
    ['✨', 138, 170, 96],
  ),
  'group-312': scene(500, 600, 'yellow', ['🙋', 250, 370, 280], ['💰', 130, 170, 130], ['⏰', 360, 150, 130]),
  'group-285': scene(532, 594, 'green', ['🙌', 260, 350, 270], ['🎉', 370, 150, 140], ['👍', 130, 180, 110]),
  'group-134': scene(600, 470, 'yellow', ['📝', 290, 255, 260], ['❓', 450, 150, 120], ['💡', 130, 150, 120]),
  img_help_bidding: help(
    'Đấu giá thật dễ',
    ['🙋', 'Tham gia', 'Đọc luật và điền', 'thông tin nhận hàng'],
    ['⏰', 'Trả giá', 'Trả cao hơn người khác', 'trước khi hết giờ'],
    ['🏆', 'Thắng và nhận hàng', 'Thanh toán qua Morvani', 'để giữ quyền mua'],
  ),
  img_help_boost_sell: help(
    'Bán món đang cần',
    ['🙋', 'Xem nhu cầu', 'Hàng xóm cho biết', 'họ đang tìm mua gì'],
    ['📸', 'Đăng bán', 'Chụp và đăng món', 'mà bạn đang có'],
    ['🤝', 'Chốt đơn', 'Người cần mua sẽ', 'nhắn tin cho bạn'],
  ),
  maintaining_bg: scene(600, 680, 'yellow', ['👷', 300, 270, 330], ['🚧', 300, 470, 300], ['🛠️', 470, 180, 130, 8]),
  fill_1: tornEdge(),
  deposit_5_stamp: stamp(['ĐÃ', 'ĐẶT CỌC'], primary_green),
  pay_all_stamp: stamp(['ĐÃ', 'THANH', 'TOÁN'], primary_green),
  microphone_android: permission('android', '🎙️', 'green'),
  microphone_ios: permission('ios', '🎙️', 'green'),
  'group-8': scene(600, 480, 'yellow', ['🛍️', 300, 250, 250], ['👋', 450, 150, 120]),
};
