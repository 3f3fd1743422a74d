/**
 * Defines the sort orders of a product list, each with the key that is sent and the Vietnamese
 * texts to show.
 */
export interface SortOption {
  /** Sent as the `order` parameter. */
  key: 'NEWEST' | 'NEAREST' | 'PRICE_LOW_TO_HIGH';
  /** The label. */
  value: string;
  description?: string;
}

/**
 * `satisfies` makes a missing order a compile error. It doesn't compare a property's name with the
 * `key` inside, so keep the two equal.
 */
export const SORT_COLLECTIONS = {
  NEWEST: {
    key: 'NEWEST',
    value: 'Mới nhất',
    description: 'Sắp xếp hiển thị sản phẩm theo thời gian đăng bán mới nhất',
  },
  NEAREST: { key: 'NEAREST', value: 'Gần nhất', description: 'Sắp xếp hiển thị sản phẩm từ gần đến xa' },
  PRICE_LOW_TO_HIGH: {
    key: 'PRICE_LOW_TO_HIGH',
    value: 'Rẻ nhất',
    description: 'Sắp xếp hiển thị sản phẩm theo giá tăng dần',
  },
} satisfies Record<SortOption['key'], SortOption>;
