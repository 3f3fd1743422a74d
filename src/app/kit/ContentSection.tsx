/*
 * Shows two text renderers: one that takes a plain comment string and finds pressable pieces in
 * it, and one that takes a Slate document tree. Small builders produce the tree from the inside
 * out: mark makes a style, run attaches styles to text, and paragraph wraps the runs in a block, a
 * document and a value. Presses on hashtags and long presses on inlines end in a toast, which
 * makes them visible without any state.
 */
import { ParsedContentText } from '@/components/text/ParsedContentText';
import { SlateViewer } from '@/components/text/SlateViewer';
import type { SlateMark, SlateNode, SlateValue } from '@/models/SlateValue';
import { showToastEx } from '@/utils/showToastEx';

import { Sample, Samples } from './Sample';

/**
 * Packs hard parsing cases together: two mentions separated by a comma without a space, a hashtag
 * with an underscore and accents, a link that ends in a bracket and is followed by a comma, and a
 * phone number with spaces in it.
 */
const COMMENT =
  'Chào @[Nguyễn Thị Ngọc Ẩn](2),@[Trần Minh](3). Bàn #gỗ_sồi này còn không bạn? ' +
  'Xem thêm ở https://vi.wikipedia.org/wiki/Huế_(thành_phố), hoặc gọi 0912 345 678 nhé!';

const mark = (type: string, data?: SlateMark['data']): SlateMark => ({ object: 'mark', type, data });
/**
 * With no marks passed, the rest parameter gives an empty array, so marks is present on plain text
 * too.
 */
const run = (text: string, ...marks: SlateMark[]): SlateNode => ({ object: 'text', text, marks });
/**
 * SlateViewer is given a whole value, so even one line of runs needs these wrapping levels.
 */
const paragraph = (...nodes: SlateNode[]): SlateValue => ({
  object: 'value',
  document: { object: 'document', nodes: [{ object: 'block', type: 'paragraph', nodes }] },
});

/**
 * Returns an array to be spread into run: title('#00C07B') adds three marks, for colour, size 24
 * and weight 700.
 */
const title = (color: string) => [
  mark('fontcolor', { color }),
  mark('fontSize', { fontSize: 24 }),
  mark('fontWeight', { fontWeight: '700' }),
];

export default function ContentSection() {
  return (
    <Samples>
      <Sample name="ParsedContentText">
        <ParsedContentText content={COMMENT} onHashtagPress={showToastEx} />
      </Sample>
      <Sample name="ParsedContentText, at most two lines, 16 points">
        <ParsedContentText
          content={COMMENT}
          numberOfLines={2}
          textStyle={{ fontSize: 16 }}
          textMetionStyle={{ fontSize: 16 }}
        />
      </Sample>
      <Sample name="ParsedContentText, nothing to press in it">
        <ParsedContentText content={'Còn mới 95%.\nGiá 1.500.000đ, xem hàng buổi tối.'} />
      </Sample>
      <Sample name="SlateViewer: an intro slide's title">
        <SlateViewer
          document={paragraph(
            run('Tham gia cộng đồng\nmua bán ', ...title('#323232')),
            run('trách nhiệm', ...title('#00C07B')),
          )}
        />
      </Sample>
      <Sample name="SlateViewer: each mark; an inline to hold">
        <SlateViewer
          document={paragraph(
            run('Thường, '),
            run('đậm, ', mark('bold')),
            run('nghiêng, ', mark('italic')),
            run('gạch đỏ, ', mark('strikethrough'), mark('fontcolor', { color: 'red' })),
            run('nền vàng, ', mark('fontbgcolor', { color: '#FFDD30' })),
            { object: 'inline', data: { key: 'gia' }, nodes: [run('giữ để xem', mark('bold'))] },
          )}
          onLongPress={text => showToastEx(text)}
        />
      </Sample>
    </Samples>
  );
}
