/**
 * A comment and the replies to it. The author of the thread and the commenter reply in turn; "+" before a reply makes
 * it another neighbour's, and "@" makes it mention the previous speaker. At the end, "[🐈]" attaches a photo and "[item]"
 * something that the speaker sells.
 */
export type Talk = string[];

export interface SampleThread {
  text: string;
  group?: string;
  /** The end of the author's name; a random neighbour otherwise. */
  by?: string;
  /** The emojis in each photo. */
  photos?: string[][];
  talks?: Talk[];
}

/** Fits under any thread. */
export const smallTalk: Talk[] = [
  ['Hóng với cả nhà 😄'],
  ['Lưu lại, tối về đọc kỹ.'],
  ['Khu mình dễ thương ghê.'],
  ['Cảm ơn bạn đã chia sẻ nha!', 'Không có gì, hàng xóm với nhau mà.'],
  ['Nhân tiện nhà mình đang để lại món này, ai hợp thì ghé coi nha. [item]', 'Để tối mình nhắn bạn hỏi thêm nha.'],
  ['Để mình rủ thêm mấy nhà trong hẻm.', '@ Rủ đi bạn, đông mới vui.'],
  ['Mình mới dọn về, đọc mấy bài này thấy yên tâm hẳn.', '+ Chào mừng bạn, cần gì cứ hỏi nha.'],
];
