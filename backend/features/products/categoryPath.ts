import type { CategoryPath } from '@/models/AppendInfo';

import type { Category } from './records';

/** The way down the tree to a category; nothing for an unknown one. */
export function categoryPath(categories: Category[], id: number): CategoryPath | undefined {
  for (const { id: own, name, subCates = [] } of categories) {
    const subCate = own === id ? undefined : categoryPath(subCates, id);
    if (own === id || subCate) return { id: own, name, subCate };
  }
  return undefined;
}

/** The categories on the way, the top one first. */
export const stepsOf = (path: CategoryPath | undefined): CategoryPath[] =>
  path ? [path, ...stepsOf(path.subCate)] : [];
