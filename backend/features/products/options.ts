import type { NamedOption } from '@/models/AppendInfo';
import { BUILT_IN_CONDITIONS } from '@/models/conditions';

export const conditions = BUILT_IN_CONDITIONS;

/** The filter "Có giao hàng" selects id 2. */
export const shippings: NamedOption[] = [
  { id: 1, name: 'Người mua đến lấy' },
  { id: 2, name: 'Người bán giao hàng' },
];
