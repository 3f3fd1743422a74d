/** Lower-case and without the marks of Vietnamese: how people type when they search. */
export const withoutMarks = (text: string) =>
  text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/đ/gi, 'd')
    .toLowerCase();

export const slugOf = ({ id, name }: { id: number; name: string }) =>
  `${withoutMarks(name)
    .replace(/[^a-z0-9]+/g, '-')
    .replace(/^-|-$/g, '')}-${id}`;
