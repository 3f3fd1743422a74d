/**
 * Fills the room of the content that a view stands in for, with its own in the middle. Not `flex: 1`: inside a
 * scrolling list that would leave it no height.
 */
export const standIn = { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' } as const;
