import type { AppendInfo } from '@/models/AppendInfo';
import { isBagsCustomizeInfo, isClothesCustomizeInfo, isShoesCustomizeInfo } from '@/models/categoryIds';
import type { ContentProductDetailModel } from '@/models/products';
import { store } from '@/state/store';
import { convertCateChooseToTextSub, getDeepestCategory } from '@/utils/categoryConverters';
import { NavigationServices } from '@/utils/NavigationServices';

const TITLES = {
  cate: 'Loại mặt hàng',
  brand: 'Thương hiệu',
  size: 'Cỡ giày',
  authentic: 'Loại giày',
  // The posting form stores its "Rộng" field as `length` and its "Dài" field as `width`.
  length: 'Rộng',
  width: 'Dài',
  height: 'Cao',
  condition: 'Tình trạng mặt hàng',
  ship: 'Phương thức giao hàng',
} as const;

type RowKey = keyof typeof TITLES;

export interface ProductInfoItem {
  /** The id of the item's deepest category. */
  cateId?: number;
  key: RowKey;
  title: string;
  value?: string;
  /** The id of the chosen option. */
  id?: number;
  haveMoreInfo: boolean;
}

const EXPLAINED_KEYS: RowKey[] = ['size', 'authentic', 'condition'];

function attributesOf(cateId?: number): Exclude<RowKey, 'cate' | 'ship'>[] {
  if (isShoesCustomizeInfo(cateId)) {
    return ['brand', 'size', 'authentic', 'condition'];
  }
  if (isBagsCustomizeInfo(cateId)) {
    return ['brand', 'length', 'width', 'height', 'condition'];
  }
  return isClothesCustomizeInfo(cateId) ? ['brand', 'condition'] : ['condition'];
}

/** The rows for the attributes that the item's category has; undefined for an item without a category. */
export function convertDataCustomCate(appendInfo?: AppendInfo | null): ProductInfoItem[] | undefined {
  if (!appendInfo?.subCate?.id) {
    return undefined;
  }
  const cateId = getDeepestCategory(appendInfo.subCate)?.id;
  const row = (key: RowKey, value?: string, id?: number): ProductInfoItem => ({
    cateId,
    key,
    title: TITLES[key],
    value,
    id,
    haveMoreInfo: EXPLAINED_KEYS.includes(key),
  });
  const shipping = appendInfo.ship?.map(method => method?.name) ?? [];

  return [
    row('cate', convertCateChooseToTextSub(appendInfo.subCate)),
    ...attributesOf(cateId).flatMap(key => (appendInfo[key] ? row(key, appendInfo[key].name, appendInfo[key].id) : [])),
    ...(shipping.length ? [row('ship', shipping.filter(Boolean).join('/'))] : []),
  ];
}

/** Searches for items of the same category that share the row's attribute. */
export function helpGotoSearch({ key }: ProductInfoItem, { appendInfo }: ContentProductDetailModel): void {
  NavigationServices.navigate('SearchResults', {
    comeFrom: 'SEARCH',
    NewsfeedFilterParam: {
      category: appendInfo?.subCate,
      appendInfo: key === 'cate' ? {} : { [key]: appendInfo?.[key] },
    },
  });
}

/** Opens the read-only list of the choices that the row's value is one of. */
export function detectPressMoreInfo({ cateId, key, id, value }: ProductInfoItem): void {
  if (!cateId) {
    return;
  }
  const { AppConfigReducer, FilterModalState } = store.getState();
  const shoes = AppConfigReducer.config.cateGiayConfig;
  const choose = { id, name: value };

  if (key === 'size') {
    const { value: data, title: dataTitle } = shoes?.size ?? {};
    NavigationServices.navigate('ChooseShoesSize', { choose: { id }, data, dataTitle, showOnly: true });
  } else if (key === 'authentic') {
    const data = shoes?.authentic?.map(option => ({ ...option, des: option.description }));
    NavigationServices.navigate('ChooseOneStep', { choose, data, title: 'Loại Giày', isView: true });
  } else if (key === 'condition') {
    const data = FilterModalState.filterCollection.productConditions?.map(option => ({ ...option, des: option.desc }));
    NavigationServices.navigate('ChooseOneStep', { choose, data, title: TITLES.condition, isView: true });
  }
}
