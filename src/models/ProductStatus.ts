/** The `statusId` of an item. */
export const PRODUCT_STATUS = {
  MISSING_PROOF: 0,
  DANG_DUOC_KIEM_DUYET: 1,
  BI_TU_CHOI: 2,
  DANG_BAN: 3,
  DA_BAN: 4,
  NGUNG_BAN: 5,
  DA_BAN_VA_CHUA_CHON_NGUOI_MUA: 6,
} as const;

export type ProductStatus = (typeof PRODUCT_STATUS)[keyof typeof PRODUCT_STATUS];

export const isOnSale = (statusId?: number) => statusId === PRODUCT_STATUS.DANG_BAN;

/**
 * Statuses 4 and 6 both count as sold, so comparing with `DA_BAN` alone would miss some sold
 * items. A missing status gives false.
 */
export const isSold = (statusId?: number) =>
  statusId === PRODUCT_STATUS.DA_BAN || statusId === PRODUCT_STATUS.DA_BAN_VA_CHUA_CHON_NGUOI_MUA;
