/** Maps each name to its prefixed action type. */
export function actionTypes<Prefix extends string, Name extends string>(prefix: Prefix, names: readonly Name[]) {
  return Object.fromEntries(names.map(name => [name, prefix + name])) as { readonly [Key in Name]: `${Prefix}${Key}` };
}
