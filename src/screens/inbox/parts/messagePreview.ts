import { Platform } from 'react-native';

const SHORT_LENGTH = 12;
const BOLD = '**';

/** The markdown of a row's second line. Android always shortens it, the others only when it has bold parts. */
export function messagePreview(message?: string | null): string {
  const text = message ?? '';
  // By code point, so that the cut doesn't split an emoji.
  const characters = [...text];
  const isLong = characters.length > SHORT_LENGTH;
  if (Platform.OS !== 'android' && !(isLong && text.includes(BOLD))) {
    return text.trim();
  }
  const short = isLong ? `${characters.slice(0, SHORT_LENGTH).join('')}...` : text;
  const boldAt = short.indexOf(BOLD);
  return (boldAt > 0 ? short.slice(0, boldAt) : short).trim();
}
