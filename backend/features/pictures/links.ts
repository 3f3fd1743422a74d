import type { Backend } from '../../core/backend';

export type PictureSize = 'ex-sm' | 'sm' | 'md' | 'lg' | 'ex-lg';

/** The URL of a stored image, or an empty string without a name. */
export const pictureUrl = ({ url }: Backend, name?: string, size: PictureSize = 'md') =>
  name ? `${url}/pictures/${size}/${name}` : '';

/** Extracts the stored name from an image URL. */
export const pictureName = (link?: string) =>
  String(link ?? '')
    .split('/')
    .at(-1) || undefined;
