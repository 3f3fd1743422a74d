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
  SaveKey: undefined;
  SearchResults: SearchResultsParams | undefined;
};
