/*
 * Holds the sample category tree as compact rows and turns it into category records with icon
 * images. Most branches have two levels, while fashion and shoes have a gender level in between.
 * The order of the rows is the order in which the categories endpoint returns them, and it doesn't
 * follow the ids. The ids matter beyond this tree: the sample items do arithmetic on them to find
 * out whether something is a shoe or is meant for men or women, so a new id has to keep to the
 * same scheme.
 */
import {
  BagsIds as Bags,
  CateIds as Top,
  ClothesIds as Clothes,
  FashionIds as Fashion,
  ShoesIds as Shoes,
} from '@/models/categoryIds';

import { photoName } from '../../pictures/drawing';
import type { Category } from '../records';

/**
 * Rows nest to any depth, and one without a fourth element is a leaf. The number's scheme can be
 * read from the tree: 100003 is the third entry under top-level id 10, and the gender rows are
 * top-level id × 100 + gender, so 1202 is women's shoes. Dividing a leaf's id by 10000 and
 * rounding down gives its top level; in fashion and shoes, dividing by 100 gives its gender row.
 */
type Row = [id: number, name: string, emoji: string, subCates?: Row[]];

/** An id encodes its position: top-level id × 10000 + subcategory, plus gender × 100 in fashion and shoes. */
const tree: Row[] = [
  [
    Top.MOBILES,
    'Điện thoại',
    '📱',
    [
      [10001, 'Điện thoại di động', '📱'],
      [10002, 'Đồng hồ thông minh', '⌚'],
      [10003, 'Tai nghe', '🎧'],
      [10004, 'Sạc và phụ kiện', '🔌'],
    ],
  ],
  [
    Top.ELECTONICS,
    'Điện tử',
    '📺',
    [
      [20001, 'Tivi và âm thanh', '📻'],
      [20002, 'Máy ảnh, máy quay', '📷'],
      [20003, 'Máy chơi game', '🎮'],
      [20004, 'Đèn và điện gia dụng', '💡'],
    ],
  ],
  [
    Top.FASHIONS,
    'Thời trang',
    '👗',
    [
      [
        301,
        'Nam',
        '👔',
        [
          [Clothes.MALE_CLOTHES, 'Quần áo nam', '👔'],
          [Bags.MALE_BAGS, 'Túi, balo nam', '💼'],
          [Fashion.MALE_ACCESSORIES, 'Phụ kiện nam', '🕶️'],
          [Fashion.MALE_ANY, 'Đồ nam khác', '🎩'],
        ],
      ],
      [
        302,
        'Nữ',
        '👗',
        [
          [Clothes.FEMALE_CLOTHES, 'Quần áo nữ', '👚'],
          [Bags.FEMALE_BAGS, 'Túi xách nữ', '👜'],
          [Fashion.FEMALE_ACCESSORIES, 'Phụ kiện nữ', '👒'],
          [Fashion.FEMALE_ANY, 'Đồ nữ khác', '👙'],
        ],
      ],
      [
        303,
        'Unisex',
        '👕',
        [
          [Clothes.UNISEX_CLOTHES, 'Quần áo unisex', '👕'],
          [Bags.UNISEX_BAGS, 'Balo, vali', '🎒'],
          [Fashion.UNISEX_ACCESSORIES, 'Phụ kiện unisex', '🧢'],
          [Fashion.UNISEX_ANY, 'Đồ unisex khác', '🌂'],
        ],
      ],
    ],
  ],
  [
    Top.SHOSES,
    'Giày dép',
    '👟',
    [
      [
        1201,
        'Nam',
        '👞',
        [
          [Shoes.MALE_SNEAKERS, 'Sneaker nam', '👟'],
          [Shoes.MALE_SPORTS, 'Giày thể thao nam', '🥾'],
          [Shoes.MALE_LEATHER, 'Giày da nam', '👞'],
          [Shoes.MALE_ANY, 'Giày dép nam khác', '🩴'],
        ],
      ],
      [
        1202,
        'Nữ',
        '👠',
        [
          [Shoes.FEMALE_SNEAKERS, 'Sneaker nữ', '👟'],
          [Shoes.FEMALE_SPORTS, 'Giày thể thao nữ', '🩰'],
          [Shoes.FEMALE_HEELS, 'Giày cao gót', '👠'],
          [Shoes.FEMALE_ANY, 'Giày dép nữ khác', '🥿'],
        ],
      ],
      [
        1203,
        'Unisex',
        '🥾',
        [
          [Shoes.UNISEX_SNEAKERS, 'Sneaker unisex', '👟'],
          [Shoes.UNISEX_SPORTS, 'Giày thể thao unisex', '🛼'],
          [Shoes.UNISEX_ANY, 'Giày dép unisex khác', '🩴'],
        ],
      ],
    ],
  ],
  [
    Top.IT_EQUIPMENTS,
    'Thiết bị IT',
    '💻',
    [
      [50001, 'Laptop', '💻'],
      [50002, 'Máy bàn và màn hình', '🖥️'],
      [50003, 'Bàn phím, chuột', '⌨️'],
      [50004, 'Máy in và thiết bị khác', '🖨️'],
    ],
  ],
  [
    Top.FURNITURES,
    'Nội thất',
    '🛋️',
    [
      [60001, 'Bàn ghế, sofa', '🪑'],
      [60002, 'Giường, tủ, kệ', '🛏️'],
      [60003, 'Tranh, gương, đồng hồ', '🖼️'],
      [60004, 'Trang trí nhà', '🏮'],
    ],
  ],
  [
    Top.HOUSEWARES,
    'Đồ gia dụng',
    '🍳',
    [
      [80001, 'Nồi, chảo, dao', '🍳'],
      [80002, 'Chén, ly, bình', '🫖'],
      [80003, 'Dọn dẹp, nhà tắm', '🧹'],
      [80004, 'Dụng cụ sửa chữa', '🧰'],
    ],
  ],
  [
    Top.BABY_STUFFS,
    'Mẹ và bé',
    '🧸',
    [
      [90001, 'Đồ chơi', '🧸'],
      [90002, 'Đồ dùng cho bé', '🍼'],
      [90003, 'Vận động ngoài trời', '🛴'],
      [90004, 'Học và vẽ', '🎨'],
    ],
  ],
  [
    Top.VIHICLE,
    'Xe cộ',
    '🛵',
    [
      [100001, 'Xe máy', '🛵'],
      [100002, 'Xe đạp', '🚲'],
      [100003, 'Ô tô', '🚗'],
      [100004, 'Đồ đi xe', '🪖'],
    ],
  ],
  [
    Top.BOOKS,
    'Sách',
    '📚',
    [
      [40001, 'Văn học', '📕'],
      [40002, 'Thiếu nhi và truyện tranh', '📗'],
      [40003, 'Giáo trình, ngoại ngữ', '📘'],
      [40004, 'Sổ, bút, dụng cụ vẽ', '📒'],
    ],
  ],
  [
    Top.ANY,
    'Khác',
    '📦',
    [
      [110001, 'Nhạc cụ', '🎸'],
      [110002, 'Thể thao, dã ngoại', '⚽'],
      [110003, 'Cây và quà vườn nhà', '🪴'],
      [110004, 'Sở thích, sưu tầm', '🔭'],
    ],
  ],
];

/**
 * Converts one level of rows and calls itself for the level below; called without an argument, it
 * starts at the whole tree. The number passed for the icon is the row's position among its
 * siblings, not its id, so it starts again from 0 in each subtree and moving a row changes it. A
 * leaf keeps an undefined `subCates` rather than an empty list.
 */
export function categories(rows = tree): Category[] {
  return rows.map(([id, name, emoji, subCates], index) => ({
    id,
    name,
    image: photoName('icon', index, [emoji]),
    subCates: subCates && categories(subCates),
  }));
}
