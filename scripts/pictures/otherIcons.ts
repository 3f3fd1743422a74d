import { AppColors, AppTheme } from '../../src/theme/colors';

import { disc, dots, placeholder, ring, tornEdge, wreath } from './badges';
import { scene } from './scene';
import { box, circle, emoji, type Glyph, GOLD, icon, ICON_SIZE, label, logoMark, svg } from './svg';

const { primary_green, primary_yellow, tertiary_grey, tertiary_grey_2, red } = AppColors;

const glyphs: Record<string, Glyph> = {
  ic_star_empty: 'star-border',
  add: 'add',
  poi: 'place',
  'share-vs': 'share',
  chart: 'bar-chart',
  receipt: 'receipt',
  'price-tag-request': 'mdi:tag-text',
  'price-tag-rejected': 'mdi:tag-remove',
  notifications_off: 'notifications-off',
  notifications_on: 'notifications-active',
  chevron_right: 'chevron-right',
  clear_circle: 'cancel',
  trending_up: 'trending-up',
  'lock-opened': 'lock-open',
  lock: 'lock',
  'boost-cancel': 'mdi:rocket-launch-outline',
  x: 'close',
  remaining_time: 'timer',
  'ico-24-map-places-poi-outlined': 'mdi:map-marker-outline',
  'ico-24-actions-checkmark-circle': 'check-circle',
  reduce_price: 'trending-down',
  'ico-24-arrows-back-ui': 'arrow-back',
  reply_all: 'reply-all',
  'ico-24-gestures-emotions-smile': 'mdi:emoticon-happy-outline',
  'ico-24-gestures-emotions-wink': 'mdi:emoticon-wink-outline',
  'ico-24-gestures-emotions-sad': 'mdi:emoticon-sad-outline',
  'ico-24-actions-remaining-time': 'timer',
  start_outlined: 'star-outline',
  'ico-24-ui-share-vs': 'share',
  email: 'email',
  idcard: 'mdi:card-account-details',
  user: 'person',
  'ico-24-actions-help': 'help-outline',
  'ico-24-payment-receipt': 'receipt-long',
  notifications: 'notifications',
  'ico-24-map-places-poi': 'place',
  payment_wallet: 'account-balance-wallet',
  'ico-24-actions-info': 'info-outline',
  search_2: 'search',
  icon_bad: 'thumb-down',
};

const product = (character: string) =>
  svg(160, 160, box(0, 0, 160, 160, 24, AppColors.secondary_yellow), emoji(character, 80, 80, 116));

const forbidden = (character: string, x: number, y: number) =>
  emoji(character, x, y, 130) +
  `<circle cx="${x}" cy="${y}" r="78" fill="none" stroke="${red}" stroke-width="11"/>` +
  `<path d="M${x - 55} ${y - 55}l110 110" stroke="${red}" stroke-width="11"/>`;

/** The icons, badges, lines and small pictures of `iconsPNG`, by file name. */
export const otherIcons: Record<string, string> = {
  ...Object.fromEntries(Object.entries(glyphs).map(([file, name]) => [file, icon(name)])),
  ic_star_yellow: icon('star', primary_yellow),
  morvani_placeholder: placeholder(256, logoMark(136, tertiary_grey_2, tertiary_grey_2, 60, 60)),
  error: icon('error', red),
  border_rating: tornEdge(),
  oval_border: ring('white'),
  rule01: scene(
    600,
    480,
    'pink',
    forbidden('🔫', 170, 150),
    forbidden('💊', 420, 150),
    forbidden('🚬', 170, 340),
    forbidden('🍺', 420, 340),
  ),
  rule02: scene(600, 480, 'yellow', ['👟', 300, 270, 220], ['📸', 150, 160, 130, -10], ['✅', 450, 150, 100]),
  rule03: scene(600, 480, 'green', ['📱', 300, 250, 270], ['💬', 160, 150, 130], ['🙋', 450, 300, 150]),
  rule04: scene(600, 440, 'yellow', ['🤝', 300, 220, 260], ['📦', 130, 310, 110], ['💰', 470, 310, 110]),
  verified_badge: icon('verified', primary_green),
  'group-181': scene(480, 400, 'yellow', ['📡', 240, 200, 230], ['⚡', 380, 110, 80, 12]),
  separator_vertical: dots(tertiary_grey_2, true),
  triangle: svg(ICON_SIZE, ICON_SIZE, `<path d="M48 20L92 76H4z" fill="${AppColors.black}"/>`),
  product1: product('📷'),
  product2: product('👟'),
  product3: product('👜'),
  product4: product('📚'),
  product5: product('🪑'),
  product6: product('🧸'),
  ic_comment_text_while: icon('mdi:comment-text', 'white'),
  'ico-24-social-media-tools-facebook': icon('mdi:facebook', '#1877F2'),
  'ico-24-actions-checkmark-circle-orange': icon('check-circle', AppTheme.colors.orange),
  'line-3': dots(tertiary_grey),
  dotted_line_gray: dots(tertiary_grey_2),
  icon_bidding_top_avatar: wreath(),
  top_1: svg(ICON_SIZE, ICON_SIZE, circle(48, 48, 46, GOLD), label('1', 46, 70, 62, 'white')),
  winner_badge: disc('emoji-events', primary_green),
  loser_badge: disc('mdi:emoticon-sad-outline', tertiary_grey),
  'splash-round-ico': svg(
    256,
    256,
    circle(128, 128, 126, AppColors.secondary_yellow),
    logoMark(168, primary_yellow, AppColors.black, 44, 42),
  ),
  ic_close_red: icon('close', red),
  icon_circle: svg(ICON_SIZE, ICON_SIZE, circle(48, 48, 40, AppColors.black)),
};
