/** The word at the end of a text; empty if the text ends with a space or a line break. */
export const getLastTextSpace = (text = '') => text.split(/[ \r\n]/).at(-1)!;

/** Replaces the word at the end of a text with a hashtag and a space. */
export function insertHashTagToTxt(text = '', tag: string): string {
  const before = text.slice(0, text.length - getLastTextSpace(text).length);
  return `${before}${tag.includes('#') ? tag : `#${tag}`} `;
}
