import { Platform } from 'react-native';

const SHORT_LENGTH = 12;
/** More than fits on the row's line. */
const MAX_LENGTH = 200;
const BOLD = '**';

/** The markdown of a row's second line. Android always shortens it, the others only when it has bold parts. */
export function messagePreview(message?: string | null): string {
  const text = message ?? '';
  // The cut must split neither an emoji nor an escaped character.
  const characters = text.slice(0, MAX_LENGTH).match(/\\?./gsu) ?? [];
  const isLong = characters.length > SHORT_LENGTH;
  if (Platform.OS !== 'android' && !(isLong && text.includes(BOLD))) {
    return characters.join('').trim();
  }
  const short = isLong ? `${characters.slice(0, SHORT_LENGTH).join('')}...` : text;
  const boldAt = short.indexOf(BOLD);
  return (boldAt > 0 ? short.slice(0, boldAt) : short).trim();
}
