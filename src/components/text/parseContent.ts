import { dropDirectionMarks } from '@/utils/functional/texts';

export interface ContentPart {
  kind: 'text' | 'hashtag' | 'address' | 'mention' | 'phone';
  /** The raw matched text. */
  text: string;
  /** The mentioned user. */
  name?: string;
  userId?: string;
}

const letters = 'àảãáạăằẳẵắặâầẩẫấậđèẻẽéẹêềểễếệìỉĩíịòỏõóọôồổỗốộơờởỡớợùủũúụưừửữứựỳỷỹýỵ';

const vietnamese = String.raw`(?:\+?84|0)[ .-]?(?:[35789](?:[ .-]?\d){8}|2(?:[ .-]?\d){9})`;
const hotline = String.raw`1[89]00 ?\d{4,6}`;
const phone = `(?:${vietnamese}|${hotline})`;
// Digits inside a URL, a price or an account number are not a phone number. Another one may follow a comma, though.
const phoneStart = String.raw`(?<![\w=]|[^\d\s]/)(?:(?<!\d[.,])|(?<=\b${phone}[.,]))`;
const phoneEnd = String.raw`(?![\w@]|[.,](?!${phone}\b)\d)`;

/** How a mention is stored: the user's name in brackets and the id in parentheses. Captures both. */
export const MENTION = /@\[([^[]*)\]\(([^\s()]*)\)/g;

/** The rest stays plain. Each pressable part is a component, and thousands of them would freeze the app. */
const MAX_PARTS = 1000;

/** Applied in order: later rules skip text that an earlier rule matched. */
const rules: [ContentPart['kind'], RegExp][] = [
  ['hashtag', new RegExp(`#[\\w${letters}${letters.toUpperCase()}]+`, 'g')],
  ['address', /(?:https?:\/\/|\bwww\.)[\wÀ-ỹ][^\s<>"]*/gi],
  ['mention', MENTION],
  ['phone', new RegExp(`${phoneStart}${phone}${phoneEnd}`, 'g')],
];

/** Splits user-written text into plain and pressable parts. */
export function parseContent(content: string): ContentPart[] {
  const parts = rules.reduce<ContentPart[]>(
    (found, rule) => found.flatMap(part => (part.kind === 'text' ? split(part.text, rule) : part)),
    [{ kind: 'text', text: dropDirectionMarks(content) }],
  );
  const rest = parts.splice(MAX_PARTS).map(({ text }) => text);
  return rest.length ? [...parts, { kind: 'text', text: rest.join('') }] : parts;
}

function split(text: string, [kind, pattern]: (typeof rules)[number]): ContentPart[] {
  const parts: ContentPart[] = [];
  let end = 0;
  for (const { 0: match, 1: name, 2: userId, index } of text.matchAll(pattern)) {
    const found = kind === 'address' ? trimUrl(match) : match;
    if (index > end) {
      parts.push({ kind: 'text', text: text.slice(end, index) });
    }
    parts.push({ kind, text: found, name, userId });
    end = index + found.length;
  }
  if (end < text.length) {
    parts.push({ kind: 'text', text: text.slice(end) });
  }
  return parts;
}

/** Strips trailing punctuation and unmatched closing brackets from a URL. */
function trimUrl(address: string): string {
  let unopened = address.split(')').length - address.split('(').length;
  let end = address.length;
  while (/[.,;:!?'’”…*\]}]/.test(address[end - 1]!) || (address[end - 1] === ')' && unopened-- > 0)) {
    end--;
  }
  return address.slice(0, end);
}
