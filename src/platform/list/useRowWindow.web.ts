import { type RefObject, startTransition, useEffect, useLayoutEffect, useRef, useState } from 'react';
import type { ScrollView } from 'react-native';

import { useLatestCallback } from '../react/useLatestCallback';

import { createRowLayout, type RowKey, type RowRange } from './rowLayout';
import { createRowObserver } from './rowObserver.web';

const { flushSync }: { flushSync: (update: () => void) => void } = require('react-dom');

/** How far beyond the screen rows are mounted, in the direction of the scroll and against it. */
const SCREENS_AHEAD = 1.25;
const SCREENS_BEHIND = 0.5;
/** A missing row that is closer than this is rendered without yielding to the browser. */
const SCREENS_URGENT = 0.5;

interface RowWindowOptions {
  /** At least one. */
  keys: RowKey[];
  estimatedHeight: number;
  /** Offsets then count upwards from the bottom, where `scrollTop` is 0. */
  inverted: boolean;
  scrollView: RefObject<ScrollView | null>;
  onEndReached: () => void;
}

const covers = (outer: RowRange, inner: RowRange) => outer.first <= inner.first && outer.end >= inner.end;

const offsetBottom = (node: HTMLElement) => node.parentElement!.offsetHeight - node.offsetTop - node.offsetHeight;

/** Picks the rows to mount for the scroll position, and the spacer heights that replace the rest. */
export function useRowWindow({ keys, estimatedHeight, inverted, scrollView, onEndReached }: RowWindowOptions) {
  const [layout] = useState(() => createRowLayout(estimatedHeight));
  const [chosen, setChosen] = useState(() => ({ keys, ...layout.rowsBetween(keys, 0, window.innerHeight) }));
  const mounted = followRows(chosen, keys);
  const topSpacer = useRef<HTMLDivElement>(null);
  const lastScroll = useRef({ scrollTop: 0, isGoingDown: true });
  /** The rows last asked for, which may not have been rendered yet. */
  const requested = useRef<RowRange>(undefined);
  const endReportedFor = useRef<RowKey[]>(undefined);

  /** `rowsAround` gives the rows within so many screens of the visible ones. */
  function mountRows(cause: 'scroll' | 'layout', rowsAround: (ahead: number, behind: number) => RowRange) {
    const wanted = rowsAround(SCREENS_AHEAD, SCREENS_BEHIND);
    const render = () => {
      requested.current = wanted;
      setChosen({ keys, ...wanted });
    };
    if (cause === 'scroll' && !covers(mounted, rowsAround(0, 0))) {
      flushSync(render);
    } else if (!covers(mounted, rowsAround(SCREENS_URGENT, 0))) {
      // An animation elsewhere can restart a transition in every frame.
      render();
    } else if (!covers(requested.current ?? mounted, wanted)) {
      startTransition(render);
    }
  }

  /** Reports the end once for the same rows, until the user has scrolled away from it. */
  function reportEnd(isNear: boolean) {
    if (!isNear) {
      endReportedFor.current = undefined;
    } else if (endReportedFor.current !== keys) {
      endReportedFor.current = keys;
      onEndReached();
    }
  }

  const update = useLatestCallback((cause: 'scroll' | 'layout') => {
    const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined;
    // A covered screen has no height; it keeps its rows, and with them its scroll position.
    if (!scroller?.clientHeight || !topSpacer.current) {
      return;
    }
    const height = scroller.clientHeight;
    const scrollTop = inverted ? -scroller.scrollTop : scroller.scrollTop;
    if (scrollTop !== lastScroll.current.scrollTop) {
      lastScroll.current = { scrollTop, isGoingDown: scrollTop > lastScroll.current.scrollTop };
    }

    const top = scrollTop - (inverted ? offsetBottom(topSpacer.current) : topSpacer.current.offsetTop);
    mountRows(cause, (ahead, behind) => {
      const [above, below] = lastScroll.current.isGoingDown ? [behind, ahead] : [ahead, behind];
      return layout.rowsBetween(keys, top - above * height, top + (1 + below) * height);
    });
    reportEnd(layout.offsetsOf(keys).at(-1)! <= top + 2 * height);
  });

  const focusSpacer = useLatestCallback(() => topSpacer.current?.focus({ preventScroll: true }));
  const [{ observer, observeRow }] = useState(() =>
    createRowObserver({
      measure: layout.measure,
      onResize: () => update('layout'),
      takeFocus: focusSpacer,
    }),
  );

  useEffect(() => {
    const scroller = scrollView.current!.getScrollableNode() as HTMLElement;
    const content = scroller.firstElementChild!;
    const onScroll = () => update('scroll');
    scroller.addEventListener('scroll', onScroll, { passive: true });
    observer.observe(scroller);
    // The content's height changes with the header's, which moves the rows.
    observer.observe(content);
    return () => {
      scroller.removeEventListener('scroll', onScroll);
      observer.unobserve(scroller);
      observer.unobserve(content);
    };
  }, [observer, scrollView, update]);

  useLayoutEffect(() => {
    requested.current = undefined;
  }, [keys]);
  useEffect(() => update('layout'), [keys, update]);

  function scrollToRow(key: RowKey, viewPosition: 0 | 1) {
    const index = keys.indexOf(key);
    const scroller = scrollView.current?.getScrollableNode() as HTMLElement | undefined;
    if (index >= 0 && scroller && topSpacer.current) {
      const rowEdge = topSpacer.current.offsetTop + layout.offsetsOf(keys)[index + viewPosition]!;
      scrollView.current?.scrollTo({ y: rowEdge - viewPosition * scroller.clientHeight, animated: true });
    }
  }

  const offsets = layout.offsetsOf(keys);
  const spaceAbove = offsets[mounted.first]!;
  const spaceBelow = offsets.at(-1)! - offsets[mounted.end]!;
  return { ...mounted, spaceAbove, spaceBelow, topSpacer, observeRow, scrollToRow };
}

/** Keeps the same rows mounted when rows are added or removed above them. */
function followRows(chosen: RowRange & { keys: RowKey[] }, keys: RowKey[]): RowRange {
  const indexNow = (index: number) => (keys[index] === chosen.keys[index] ? index : keys.indexOf(chosen.keys[index]!));
  const found = indexNow(chosen.first);
  const first = found < 0 ? Math.min(chosen.first, keys.length - 1) : found;
  const end = Math.max(first + chosen.end - chosen.first, indexNow(chosen.end - 1) + 1);
  // A list at the top stays at the top.
  return { first: chosen.first === 0 ? 0 : first, end: Math.min(end, keys.length) };
}
