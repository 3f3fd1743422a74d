import type { Backend } from '../../core/backend';

export type PictureSize = 'ex-sm' | 'sm' | 'md' | 'lg' | 'ex-lg';

/** The link of a stored picture; the empty text stands for none. */
export const pictureLink = ({ url }: Backend, name?: string, size: PictureSize = 'md') =>
  name ? `${url}/pictures/${size}/${name}` : '';

/** The stored name behind a picture's link. */
export const pictureName = (link?: string) =>
  String(link ?? '')
    .split('/')
    .at(-1) || undefined;
