/** Paging state: request the next page with `offset` until `last` is true. */
export interface Pageable {
  limit: number;
  offset: number;
  last: boolean;
  atDate?: string;
}

/** The body of every backend response. */
export interface ResponseEnvelope<Data = unknown, Item = unknown> {
  responseCode: number;
  responseText?: string;
  data?: Data;
  dataArray?: Item[];
  pageable?: Pageable;
}
