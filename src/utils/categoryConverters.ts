import type { CategoryPath, NamedOption } from '@/models/AppendInfo';
import type { CategoryItem } from '@/models/CategoryItem';

/** A chosen category: the backend's linked list, or the picker's tree with one child per level. */
export type ChosenCategory = CategoryItem | CategoryPath;

const childOf = (node: CategoryItem & CategoryPath) => ('subCate' in node ? node.subCate : node.subCates?.[0]);

/** The nodes from the top level down. */
const nodesOf = (category?: ChosenCategory | null): ChosenCategory[] =>
  category ? [category, ...nodesOf(childOf(category))] : [];

export const getDeepestCategory = (category?: ChosenCategory | null): ChosenCategory | undefined =>
  nodesOf(category).at(-1);

/** "Giày Nam - Sneaker": a space after the top level, dashes between the rest. */
export function convertCateChooseToTextSub(category?: ChosenCategory | null): string | undefined {
  const [top, ...below] = nodesOf(category)
    .map(({ name }) => name)
    .filter(Boolean);
  return below.length > 0 ? `${top} ${below.join(' - ')}` : top;
}

/** The nodes of a branch, top first; undefined for a category without children. */
export function convertCateToArrayCate(category?: ChosenCategory | null): CategoryItem[] | undefined {
  const nodes = nodesOf(category);
  return nodes.length > 1 ? nodes : undefined;
}

/** Links nodes, top first, into a branch with one child per level. */
export const convertArrayCateToCate = (nodes?: CategoryItem[] | null): CategoryItem | undefined =>
  nodes?.reduceRight<CategoryItem | undefined>(
    (child, { id, name, image }) => ({ id, name, ...(image && { image }), ...(child && { subCates: [child] }) }),
    undefined,
  );

/** The branch of a path is the first element of the result's `subCates`. */
export function parseToParentCategoryTree(path?: CategoryPath | null): { subCates: CategoryItem[] } | undefined {
  const branch = convertArrayCateToCate(nodesOf(path).map(({ id, name }) => ({ id, name })));
  return branch && { subCates: [branch] };
}

/** Sums up chosen options as one, named "A - B". */
export function convertArrayChooseToText(options?: Partial<NamedOption>[] | null) {
  if (!options?.length) {
    return undefined;
  }
  const displayName = options
    .map(({ name }) => name)
    .filter(Boolean)
    .join(' - ');
  return { id: options[0]?.id ?? 0, scopeQuality: [], displayName };
}
