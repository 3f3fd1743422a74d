import { createContext } from 'react';

/** The text now in the field, which need not be the text of the results shown. */
export const SearchKeywordContext = createContext<{ searchText?: string }>({});
