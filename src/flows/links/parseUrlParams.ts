export interface LinkParams {
  /** The link's type: the last segment of its path. */
  namekey: string;
  [key: string]: string | undefined;
}

export function parseUrlParams(link: string): LinkParams {
  const pieces = link.slice(link.indexOf('?') + 1).split('&');
  const query = pieces.map(piece => {
    const [key, value] = piece.split('=');
    return [key, value && decode(value.replaceAll('+', ' '))];
  });
  return { ...Object.fromEntries(query), namekey: link.split('?')[0]!.split('/').at(-1)! };
}

/** Malformed encoding is returned unchanged. */
function decode(text: string): string {
  try {
    return decodeURI(text);
  } catch {
    return text;
  }
}
