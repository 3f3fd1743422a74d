/** A slice's table of action types: each name with the slice's prefix before it. */
export function actionTypes<Prefix extends string, Name extends string>(prefix: Prefix, names: readonly Name[]) {
  return Object.fromEntries(names.map(name => [name, prefix + name])) as { readonly [Key in Name]: `${Prefix}${Key}` };
}
