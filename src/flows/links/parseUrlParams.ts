export interface LinkParams {
  /** What kind of link it is: the last part of its path. */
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

/** A text that isn't well encoded stays as it came. */
function decode(text: string): string {
  try {
    return decodeURI(text);
  } catch {
    return text;
  }
}
