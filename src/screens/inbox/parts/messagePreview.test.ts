/*
 * Checks, platform by platform, how a message is shortened for its row.
 */
import { Platform } from 'react-native';

import { messagePreview } from './messagePreview';

afterEach(() => jest.restoreAllMocks());

// In the escaped case each "\*" counts as one character, so the 12 kept are six digits and six
// stars, and no backslash is left alone.
test.each([
  ['ios', 'Mặt hàng này còn không bạn?', 'Mặt hàng này còn không bạn?'],
  ['ios', 'Trả giá **500.000đ** nha', 'Trả giá'],
  ['ios', 'Giá **5K**', 'Giá **5K**'],
  ['android', 'Giá **5K**', 'Giá'],
  ['android', 'Mặt hàng này còn không bạn?', 'Mặt hàng này...'],
  ['android', '**Lan đã gửi ảnh**', '**Lan đã gửi...'],
  ['android', 'Cảm ơn nhé 😅😅', 'Cảm ơn nhé 😅...'],
  ['android', '2\\*3\\*4\\*5\\*6\\*7\\*8', '2\\*3\\*4\\*5\\*6\\*7\\*...'],
  ['ios', '# '.repeat(3000), '# '.repeat(100).trim()],
  ['android', null, ''],
] as const)('on %s, %j shows as %j', (os, message, preview) => {
  jest.replaceProperty(Platform, 'OS', os);
  expect(messagePreview(message)).toBe(preview);
});
