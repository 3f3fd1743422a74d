import type { CategoryPath } from '../AppendInfo';
import type { CategoryItem } from '../CategoryItem';
import type { Choice } from '../Choice';

interface SearchResultsParams {
  /** "HOME_SEARCH" opens the screen for typing; "SEARCH" carries over `NewsfeedFilterParam`. */
  comeFrom?: 'HOME_SEARCH' | 'SEARCH' | 'ProductDetail';
  keySearch?: string;
  categoryId?: number;
  fromPrice?: number;
  toPrice?: number;
  AdsId?: number;
  /** The advertisement's search conditions, as the backend sent them. */
  AdsConditionsPayload?: Record<string, unknown>;
  NewsfeedFilterParam?: Record<string, unknown>;
}

export type SearchRoutes = {
  /** `onCallBack` receives the chosen branch, with one child per level. */
  ChooseCateMutiSub: {
    choose?: CategoryItem | CategoryPath;
    forFilter?: boolean;
    onCallBack?: (branch: CategoryItem) => void;
  };
  /** `onCallBack` receives no list if nothing was ever ticked. */
  MutiChooseOneStep: {
    data?: Choice[];
    choose?: Choice[];
    title?: string;
    isView?: boolean;
    onCallBack?: (ticked?: Choice[]) => void;
  };
  SaveKey: undefined;
  SearchResults: SearchResultsParams | undefined;
};
