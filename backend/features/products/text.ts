/** Lower-cases and strips Vietnamese diacritics, as users do when they type a search. */
export const toSearchText = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/đ/gi, 'd')
    .toLowerCase();

export const slugOf = ({ id, name }: { id: number; name: string }) =>
  `${toSearchText(name)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')}-${id}`;
