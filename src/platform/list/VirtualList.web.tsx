// In a browser FlatList renders all its cells for each new row and forces layouts in between, which drops frames.
import { type CSSProperties, memo, type RefObject, useImperativeHandle, useMemo, useRef } from 'react';
import { ScrollView, View, type ViewStyle } from 'react-native';

import { useLatestCallback } from '../react/useLatestCallback';

import { MemoRow } from './MemoRow';
import type { RowKey } from './rowLayout';
import type { VirtualListProps, VirtualListRef } from './types';
import { useRowWindow } from './useRowWindow.web';

/** A vertical list that mounts only the rows near the screen. */
export function VirtualList<Row>({
  ref,
  rows,
  keyOf,
  renderRow,
  estimatedRowHeight,
  rowGap = 0,
  inverted = false,
  ListHeaderComponent,
  ListEmptyComponent,
  ListFooterComponent,
  onEndReached,
  onScroll,
  ...scrollProps
}: VirtualListProps<Row>) {
  const scrollView = useRef<ScrollView>(null);
  const rowScroller = useRef<VirtualListRef['scrollToRow']>(null);
  useImperativeHandle(ref, () => ({
    scrollToTop: () => scrollView.current?.scrollTo({ y: 0, animated: !inverted }),
    scrollToEnd: () =>
      inverted ? scrollView.current?.scrollTo({ y: -Number.MAX_SAFE_INTEGER }) : scrollView.current?.scrollToEnd(),
    scrollToRow: (key, viewPosition) => rowScroller.current?.(key, viewPosition),
  }));
  const reportEnd = useLatestCallback(() => onEndReached?.());
  const header = <View>{ListHeaderComponent}</View>;
  const footer = <View style={noScrollAnchor as ViewStyle}>{ListFooterComponent}</View>;

  return (
    <ScrollView
      scrollEventThrottle={1}
      {...scrollProps}
      ref={scrollView}
      style={[inverted && fromBottom, scrollProps.style]}
      // The last event of a scroll comes late, and would report offset 0 if the screen has been covered since.
      onScroll={onScroll && (event => event.nativeEvent.layoutMeasurement.height > 0 && onScroll(event))}
    >
      {inverted ? footer : header}
      {rows.length ? (
        <Rows
          {...{ rows, keyOf, renderRow, estimatedRowHeight, rowGap, inverted, scrollView, rowScroller }}
          onEndReached={reportEnd}
        />
      ) : (
        ListEmptyComponent
      )}
      {inverted ? header : footer}
    </ScrollView>
  );
}

type RowsProps<Row> = Required<
  Pick<
    VirtualListProps<Row>,
    'rows' | 'keyOf' | 'renderRow' | 'estimatedRowHeight' | 'rowGap' | 'inverted' | 'onEndReached'
  >
> & { scrollView: RefObject<ScrollView | null>; rowScroller: RefObject<VirtualListRef['scrollToRow'] | null> };

function WindowedRows<Row>(props: RowsProps<Row>) {
  const { rows, keyOf, renderRow, estimatedRowHeight, rowGap, inverted, scrollView, rowScroller, onEndReached } = props;
  const keys = useMemo(() => rows.map(keyOf), [rows, keyOf]);
  const { first, end, spaceAbove, spaceBelow, topSpacer, observeRow, scrollToRow } = useRowWindow({
    keys,
    estimatedHeight: estimatedRowHeight + rowGap,
    inverted,
    scrollView,
    onEndReached,
  });
  useImperativeHandle(rowScroller, () => scrollToRow);

  const cells = rows
    .slice(first, end)
    .map(row => <Cell key={keyOf(row)} rowKey={keyOf(row)} {...{ row, renderRow, rowGap, observeRow }} />);
  const before = <div ref={topSpacer} tabIndex={-1} style={{ ...spacer, height: spaceAbove }} />;
  // The margin takes back the gap under the last row.
  const after = <div style={{ ...spacer, height: spaceBelow, marginTop: -rowGap }} />;

  return (
    <>
      {inverted ? after : before}
      {inverted ? cells.reverse() : cells}
      {inverted ? before : after}
    </>
  );
}

const Rows = memo(WindowedRows) as typeof WindowedRows;

interface CellProps<Row> extends Pick<RowsProps<Row>, 'renderRow' | 'rowGap'> {
  row: Row;
  rowKey: RowKey;
  observeRow: (key: RowKey, node: Element) => () => void;
}

function MeasuredCell<Row>({ row, rowKey, renderRow, rowGap, observeRow }: CellProps<Row>) {
  return (
    <div ref={node => observeRow(rowKey, node!)} style={{ ...cell, paddingBottom: rowGap }}>
      <MemoRow row={row} renderRow={renderRow} />
    </div>
  );
}

const Cell = memo(MeasuredCell) as typeof MeasuredCell;

/** Moves the scroll origin to the bottom. Unlike a mirroring transform, it keeps the wheel, keys and reading order. */
const fromBottom: ViewStyle = { flexDirection: 'column-reverse' };
/** Scroll anchoring must pick a row, never a spacer or the footer. */
const noScrollAnchor: CSSProperties = { overflowAnchor: 'none' };
const spacer: CSSProperties = { ...noScrollAnchor, flexShrink: 0, outline: 'none' };
/** Containment keeps a row's layout and paint to itself; the clip margin leaves room for shadows and badges. */
const cell: CSSProperties = {
  contain: 'content',
  display: 'flex',
  flexDirection: 'column',
  flexShrink: 0,
  overflowClipMargin: '16px',
};
