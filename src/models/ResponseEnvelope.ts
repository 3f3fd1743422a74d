/** Where a list stands: screens ask for the next page with `offset` until `last`. */
export interface Pageable {
  limit: number;
  offset: number;
  last: boolean;
  atDate?: string;
}

/** The body of every answer of the backend. */
export interface ResponseEnvelope<Data = unknown, Item = unknown> {
  responseCode: number;
  responseText?: string;
  data?: Data;
  dataArray?: Item[];
  pageable?: Pageable;
}
