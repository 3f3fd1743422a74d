/** Whom the user followed or unfollowed since the app started, oldest first. */
const toggled: number[] = [];
/** How many toggles there had been when the backend suggested a person. */
const togglesBefore = new WeakMap<object, number>();

export const noteToggle = (userId: number): void => void toggled.push(userId);

/** To be called when suggestions arrive: a card may be drawn long after, when its person is followed already. */
export function noteSuggested(records: object[]): void {
  records.filter(record => !togglesBefore.has(record)).forEach(record => togglesBefore.set(record, toggled.length));
}

/** Only those who aren't followed are suggested, so each record starts afresh. */
export function isFollowedSince(record: object, userId: number): boolean {
  noteSuggested([record]);
  return toggled.slice(togglesBefore.get(record)).filter(id => id === userId).length % 2 === 1;
}
