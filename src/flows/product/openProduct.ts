import { NavigationServices } from '@/utils/NavigationServices';

/** Opens an item's detail screen, which shows the given thumbnail and name while it loads. */
export const openProduct = (id: number | string, { thumbImage = '', productName = '' } = {}): void =>
  NavigationServices.navigate('ProductDetail', {
    productId: id,
    productLitleInfo: { id, imageUrl: thumbImage, productName },
  });
