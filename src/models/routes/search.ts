import type { CategoryPath } from '../AppendInfo';
import type { CategoryItem } from '../CategoryItem';
import type { Choice } from '../Choice';
import type { PriceRange, ProductFilter } from '../ProductFilter';

export interface SearchResultsParams extends PriceRange {
  /** "HOME_SEARCH" opens the screen for typing; "SEARCH" carries over `NewsfeedFilterParam`. */
  comeFrom?: 'HOME_SEARCH' | 'SEARCH' | 'ProductDetail';
  keySearch?: string;
  categoryId?: number;
  AdsId?: number;
  /** The advertisement's search conditions, as the backend sent them. */
  AdsConditionsPayload?: ProductFilter;
  NewsfeedFilterParam?: ProductFilter;
}

export type SearchRoutes = {
  /** `onCallBack` receives the chosen branch, with one child per level. */
  ChooseCateMutiSub: {
    choose?: CategoryItem | CategoryPath;
    forFilter?: boolean;
    onCallBack?: (branch: CategoryItem) => void;
  };
  ChooseDistane: { choose?: number; onCallBack?: (distance?: number) => void };
  ChoosePrice: PriceRange & { onCallBack?: (range: PriceRange) => void };
  FilterAdvancedModal: { filterInit?: ProductFilter; onAcceptFilterCallback?: (filter: ProductFilter) => void };
  KeywordList: undefined;
  /** `onCallBack` receives no list if nothing was ever ticked. */
  MutiChooseOneStep: {
    data?: Choice[];
    choose?: Choice[];
    title?: string;
    isView?: boolean;
    onCallBack?: (ticked?: Choice[]) => void;
  };
  /** `keywords` is typed into the field for a new alert. */
  SaveKey: { keywords?: string } | undefined;
  SearchResults: SearchResultsParams | undefined;
};
