import { NavigationServices } from '@/utils/NavigationServices';

/** Opens an item of which no more than its id is known. */
export const openProduct = (id: number | string): void =>
  NavigationServices.push('ProductDetail', { productId: id, productLitleInfo: { id, imageUrl: '', productName: '' } });
