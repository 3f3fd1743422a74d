/*
 * Skips rendering a row again while `row` and `renderRow` stay the same by identity, so a new
 * `renderRow` function renders every mounted row again.
 */
import { memo, type ReactElement } from 'react';

function RowContent<Row>({ row, renderRow }: { row: Row; renderRow: (row: Row) => ReactElement | null }) {
  return renderRow(row);
}

/**
 * `memo` drops the type parameter, and the cast brings it back.
 */
export const MemoRow = memo(RowContent) as typeof RowContent;
