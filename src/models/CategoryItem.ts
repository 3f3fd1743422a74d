/** A node of the category tree; a leaf has no `subCates`. */
export interface CategoryItem {
  id: number;
  name: string;
  image?: string;
  subCates?: CategoryItem[];
}
