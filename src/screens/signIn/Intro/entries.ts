/*
 * Builds the bundled slides, whose titles are rich text documents made of coloured runs. The
 * helpers nest: run makes a text node, title wraps such nodes in a document, and entries combines
 * the result with a description and an animation address. The list must keep at least one slide
 * with a text in des, since useIntroSlides returns it unchecked as the last resort and Intro reads
 * a slide from it straight away.
 */
import type { SlateText, SlateValue } from '@/models/SlateValue';
import { INTRO_ANIMATIONS } from '@/platform/buildSettings/settings';
import type { IntroSlide } from '@/state/AuthPersistent/actions';
import { AppColors } from '@/theme/colors';

/**
 * Takes the style first and returns a function of the text, so that one style can be used for many
 * runs.
 */
const run = (color: string, fontWeight: string) => (text: string) =>
  ({
    object: 'text',
    text,
    marks: [
      { object: 'mark', type: 'fontcolor', data: { color } },
      { object: 'mark', type: 'fontSize', data: { fontSize: 24 } },
      { object: 'mark', type: 'fontWeight', data: { fontWeight } },
    ],
  }) satisfies SlateText;

const dark = run('#323232', '700');
const green = run(AppColors.primary_green, 'bold');

/**
 * Puts all runs into a single paragraph. Line breaks come from the \n inside the texts, so a run
 * can end a line without starting a new block.
 */
const title = (...nodes: SlateText[]): SlateValue => ({
  object: 'value',
  document: { object: 'document', nodes: [{ object: 'block', type: 'paragraph', nodes }] },
});

/** Fallback slides for when the server's are unavailable. */
export const entries: IntroSlide[] = [
  {
    title: title(dark('Tham gia cộng đồng\nmua bán '), green('trách nhiệm')),
    des: 'Dễ dàng tìm kiếm mặt hàng bạn cần và trao đổi thông tin với hàng xóm xung quanh bạn.',
    imageJson: `${INTRO_ANIMATIONS}1.json`,
  },
  {
    title: title(dark('Kiểm tra chất lượng\nmặt hàng '), green('tại chỗ.')),
    des: 'Nhắn tin trực tiếp và hẹn gặp mặt người bán để kiểm tra chất lượng mặt hàng.',
    imageJson: `${INTRO_ANIMATIONS}2.json`,
  },
  {
    title: title(dark('Không sợ '), green('bom hàng\n'), dark('và '), green('tiết kiệm phí ship')),
    des: 'Gặp mặt trực tiếp để lấy hàng giúp bạn tiết kiệm phí ship và tránh bị bom hàng khi là người bán.',
    imageJson: `${INTRO_ANIMATIONS}3.json`,
  },
  {
    title: title(dark('Đăng bán '), green('miễn phí\n'), dark('mặt hàng không dùng')),
    des: 'Nếu bạn không dùng nữa hoặc dư ra, hãy đăng bán để giải phóng không gian nhà bạn.',
    imageJson: `${INTRO_ANIMATIONS}4.json`,
  },
];
