/** The top-level categories. */
export const CateIds = {
  MOBILES: 1,
  ELECTONICS: 2,
  FASHIONS: 3,
  BOOKS: 4,
  IT_EQUIPMENTS: 5,
  FURNITURES: 6,
  HOUSEWARES: 8,
  BABY_STUFFS: 9,
  VIHICLE: 10,
  ANY: 11,
  SHOSES: 12,
} as const;

// A sub-category's id is top-level id × 10000 + gender (1 men, 2 women, 3 unisex) × 100 + kind.

export const ShoesIds = {
  MALE_SNEAKERS: 120101,
  MALE_SPORTS: 120102,
  MALE_LEATHER: 120103,
  MALE_ANY: 120104,
  FEMALE_SNEAKERS: 120201,
  FEMALE_SPORTS: 120202,
  FEMALE_HEELS: 120203,
  FEMALE_ANY: 120204,
  UNISEX_SNEAKERS: 120301,
  UNISEX_SPORTS: 120302,
  UNISEX_ANY: 120303,
} as const;

/**
 * Kind 01 of top-level category 3: 30201 is 3 × 10000 + 2 × 100 + 1.
 */
export const ClothesIds = {
  MALE_CLOTHES: 30101,
  FEMALE_CLOTHES: 30201,
  UNISEX_CLOTHES: 30301,
} as const;

export const BagsIds = {
  MALE_BAGS: 30102,
  FEMALE_BAGS: 30202,
  UNISEX_BAGS: 30302,
} as const;

/**
 * These share category 3 with clothes and bags but match neither check, so 30104 gets false from
 * both.
 */
export const FashionIds = {
  MALE_ACCESSORIES: 30103,
  MALE_ANY: 30104,
  FEMALE_ACCESSORIES: 30203,
  FEMALE_ANY: 30204,
  UNISEX_ACCESSORIES: 30303,
  UNISEX_ANY: 30304,
} as const;

type Category = number | { id?: number | null } | null | undefined;

/**
 * Accepts a bare id or a record. A missing category or id comes out as null or undefined, which
 * matches no group.
 */
const idOf = (category: Category) => (typeof category === 'number' ? category : category?.id);

const isOneOf = (ids: Record<string, number>, category: Category) =>
  Object.values(ids).some(id => id === idOf(category));

// Which extra attributes an item has: shoes, clothes and bags each have their own.

export function isShoesCustomizeInfo(category: Category) {
  // A range rather than a list, so ids without a constant, such as 120105, count as shoes too. A
  // kind numbered above 120303 would need a new upper bound. The type check comes first because
  // the id may be null or undefined.
  const id = idOf(category);
  return typeof id === 'number' && id >= ShoesIds.MALE_SNEAKERS && id <= ShoesIds.UNISEX_ANY;
}

/**
 * Compares with the listed ids only, so a new clothes id must be added to `ClothesIds` to match.
 */
export const isClothesCustomizeInfo = (category: Category) => isOneOf(ClothesIds, category);

export const isBagsCustomizeInfo = (category: Category) => isOneOf(BagsIds, category);
