import type { Pageable, ResponseEnvelope } from '@/models/ResponseEnvelope';

export type Paging = Omit<Pageable, 'last'>;

export const ACTION_NAMES = [
  'ON_FIRST_LOADING',
  'LIST_REQUEST',
  'LIST_SUCCESS',
  'LIST_FAILURE',
  'LIST_REFRESH',
] as const;

type Page<Row, Data> = Pick<ResponseEnvelope<Data, Row>, 'dataArray' | 'pageable' | 'data'>;

interface CommonOptions<Row> {
  /** A prefix such as "@@Followers/", or the list's own action types. */
  types: string | Record<(typeof ACTION_NAMES)[number], string>;
  limit: number;
  /** Unique within the list: a row with a duplicate key is dropped. */
  keyOf: (row: Row) => string | number;
  /** Sends the response's `atDate` with the next request, so that new records don't shift the pages. */
  sendsAtDate?: boolean;
  /** Clears the list when a refresh starts, instead of keeping the rows until the response. */
  clearsOnRefresh?: boolean;
}

export interface PlainListOptions<Row, Filter, Data> extends CommonOptions<Row> {
  service: (params: Filter & Paging) => Promise<Page<Row, Data>>;
  /** Whether the backend still lists a loaded row. The next page's offset leaves out the others. */
  isListed?: (row: Row) => boolean;
  grouping?: undefined;
}

/** For lists whose rows aren't one record each. */
export interface GroupedListOptions<Row, Filter, Data> extends CommonOptions<Row> {
  service: (params: Filter & Paging, lastRow?: Row) => Promise<Page<Row, Data>>;
  grouping: {
    join: (loaded: Row[], page: Row[]) => { rows: Row[]; duplicates: number };
    countRecords: (rows: Row[]) => number;
    /** Leaves out the records that the backend no longer lists. */
    countListed: (rows: Row[]) => number;
  };
}

/** The `grouping` of a plain list. */
export function oneRecordPerRow<Row>(
  keyOf: (row: Row) => string | number,
  isListed: (row: Row) => boolean = () => true,
) {
  return {
    countRecords: (rows: Row[]) => rows.length,
    countListed: (rows: Row[]) => rows.filter(isListed).length,
    join(loaded: Row[], page: Row[]) {
      const seen = new Set(loaded.map(keyOf));
      const fresh = page.filter(row => !seen.has(keyOf(row)) && seen.add(keyOf(row)));
      return { rows: [...loaded, ...fresh], duplicates: page.length - fresh.length };
    },
  };
}
