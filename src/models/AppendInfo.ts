export interface NamedOption {
  id: number;
  name: string;
}

/** The path from a top-level category down to the item's own, as a linked list. */
export interface CategoryPath extends NamedOption {
  subCate?: CategoryPath;
}

/** An item's category and its category-specific attributes. */
export interface AppendInfo {
  subCate?: CategoryPath;
  brand?: { id?: number; name: string };
  condition?: NamedOption;
  ship?: NamedOption[];
  authentic?: NamedOption;
  size?: NamedOption;
  /** Centimetres, as text. */
  height?: { id?: number; name: string };
  width?: { id?: number; name: string };
  length?: { id?: number; name: string };
}

/** The attributes as the create and edit requests carry them. */
export type AppendInfoRequest = Omit<AppendInfo, 'subCate' | 'brand'> & { brand?: { name?: string } };
