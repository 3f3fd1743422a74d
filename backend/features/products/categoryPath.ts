import type { CategoryPath } from '@/models/AppendInfo';

import type { Category } from './records';

/** The path from the top level down to a category; undefined for an unknown id. */
export function categoryPath(categories: Category[], id: number): CategoryPath | undefined {
  for (const { id: own, name, subCates = [] } of categories) {
    const subCate = own === id ? undefined : categoryPath(subCates, id);
    if (own === id || subCate) return { id: own, name, subCate };
  }
  return undefined;
}

/** Lists a path's categories, top level first. */
export const flattenPath = (path: CategoryPath | undefined): CategoryPath[] =>
  path ? [path, ...flattenPath(path.subCate)] : [];
