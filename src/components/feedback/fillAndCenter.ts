/**
 * Fills the available space and centres its children. Avoids `flex: 1`, which collapses to zero height inside a
 * scrolling list.
 */
export const fillAndCenter = { flexGrow: 1, flexShrink: 1, alignItems: 'center', justifyContent: 'center' } as const;
