export interface NamedOption {
  id: number;
  name: string;
}

/** The way from a top category down to the item's own: each link names its one child. */
export interface CategoryPath extends NamedOption {
  subCate?: CategoryPath;
}

/** An item's category and the attributes that its category asks for. */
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
