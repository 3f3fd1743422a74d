export interface ContentPart {
  kind: 'text' | 'hashtag' | 'address' | 'mention' | 'phone';
  /** As it stands in the content. */
  text: string;
  /** Whom a mention names. */
  name?: string;
  userId?: string;
}

const letters = 'àảãáạăằẳẵắặâầẩẫấậđèẻẽéẹêềểễếệìỉĩíịòỏõóọôồổỗốộơờởỡớợùủũúụưừửữứựỳỷỹýỵ';

// The digits of an address, a price or an account are no phone number.
const apart = String.raw`(?<![\w=]|[^\d\s]/|\d[.,])`;
const ended = String.raw`(?![\w@]|[.,]\d)`;
const vietnamese = String.raw`(?:\+?84|0)[ .-]?(?:[35789](?:[ .-]?\d){8}|2(?:[ .-]?\d){9})`;
const hotline = String.raw`1[89]00 ?\d{4,6}`;

/** In this order: what one rule has found, the next ones don't see. */
const rules: [ContentPart['kind'], RegExp][] = [
  ['hashtag', new RegExp(`#[\\w${letters}${letters.toUpperCase()}]+`, 'g')],
  ['address', /(?:https?:\/\/|\bwww\.)[\wÀ-ỹ][^\s<>"]*/gi],
  ['mention', /@\[(?<name>[^[]*)\]\((?<userId>[^\s()]*)\)/g],
  ['phone', new RegExp(`${apart}(?:${vietnamese}|${hotline})${ended}`, 'g')],
];

/** Splits what somebody wrote into plain text and the parts that can be pressed. */
export const parseContent = (content: string): ContentPart[] =>
  rules.reduce<ContentPart[]>(
    (parts, rule) => parts.flatMap(part => (part.kind === 'text' ? split(part.text, rule) : part)),
    [{ kind: 'text', text: content }],
  );

function split(text: string, [kind, pattern]: (typeof rules)[number]): ContentPart[] {
  const parts: ContentPart[] = [];
  let end = 0;
  for (const { 0: match, index, groups } of text.matchAll(pattern)) {
    const found = kind === 'address' ? withoutEnding(match) : match;
    if (index > end) {
      parts.push({ kind: 'text', text: text.slice(end, index) });
    }
    parts.push({ kind, text: found, ...groups });
    end = index + found.length;
  }
  if (end < text.length) {
    parts.push({ kind: 'text', text: text.slice(end) });
  }
  return parts;
}

/** The sentence's full stop and the bracket around an address are not of it, but a bracket that it opens is. */
function withoutEnding(address: string): string {
  let unopened = address.split(')').length - address.split('(').length;
  let end = address.length;
  while (/[.,;:!?'’”…*\]}]/.test(address[end - 1]!) || (address[end - 1] === ')' && unopened-- > 0)) {
    end--;
  }
  return address.slice(0, end);
}
