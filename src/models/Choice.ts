/** An option of a picker screen. */
export interface Choice {
  id: number | string;
  name: string;
  /** A description under the name. */
  des?: string;
}

/** A row of the shoe-size table, with one text per column. */
export interface ShoeSizeRow {
  id: number | string;
  name?: string[] | string;
}
