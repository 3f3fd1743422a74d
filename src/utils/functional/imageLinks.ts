/*
 * Converts between the image names that the data holds and links into the image store. A link is
 * the base URL, a size folder and the name, and the reverse conversion looks for the same
 * prefixes, so both directions depend on `folderLink`.
 */
import type { ImageProductDetailModel } from '@/models/products';
import { AWS_IMAGE_BASE_URL } from '@/platform/buildSettings/settings';

/** The image store has one folder per size. */
export const AWS_IMAGE_FOLDERS = {
  ex_sm: 'ex-sm',
  sm: 'sm',
  md: 'md',
  lg: 'lg',
  ex_lg: 'ex-lg',
} as const;

type Folder = (typeof AWS_IMAGE_FOLDERS)[keyof typeof AWS_IMAGE_FOLDERS];

const { ex_lg, md, lg, ex_sm, sm } = AWS_IMAGE_FOLDERS;

/**
 * The folder follows the base URL directly, so that setting has to end with a slash.
 */
const folderLink = (folder: Folder) => `${AWS_IMAGE_BASE_URL}${folder}/`;

export const convertImageNameToLinkImage = (name: string, folder: Folder = ex_lg) => folderLink(folder) + name;

/** The full-size link of an item's photo; empty if it has none. */
export const photoLinkOf = (image?: ImageProductDetailModel): string =>
  image?.imageName ? convertImageNameToLinkImage(image.imageName) : (image?.imageUrl ?? '');

export function convertLinkImageToImageName<Link>(link: Link): Link | string {
  if (typeof link !== 'string' || !link.startsWith('http')) {
    return link;
  }
  // Each prefix includes the base URL, so "sm/" can't match inside "ex-sm/" and the order of the
  // folders doesn't matter.
  const prefix = [ex_lg, md, lg, ex_sm, sm].map(folderLink).find(start => link.includes(start));
  return prefix ? link.replace(prefix, '') : link;
}
