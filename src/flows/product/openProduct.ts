import { NavigationServices } from '@/utils/NavigationServices';

/** Opens an item; what a list knows of it shows there until the rest has come. */
export const openProduct = (id: number | string, { thumbImage = '', productName = '' } = {}): void =>
  NavigationServices.push('ProductDetail', {
    productId: id,
    productLitleInfo: { id, imageUrl: thumbImage, productName },
  });
