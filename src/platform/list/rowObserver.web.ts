import type { RowKey } from './rowLayout';

interface RowObserverOptions {
  measure: (key: RowKey, size: { width: number; height: number }) => void;
  /** Called after rows have been measured, and when another observed element has changed its size. */
  onResize: () => void;
  /** Takes the focus of a row that unmounts, or the keys would no longer scroll the list. */
  takeFocus: () => void;
}

/** Measures the mounted rows whenever their size changes. */
export function createRowObserver({ measure, onResize, takeFocus }: RowObserverOptions) {
  const keyOfNode = new WeakMap<Element, RowKey>();

  const observer = new ResizeObserver(entries => {
    for (const { target, borderBoxSize } of entries) {
      const key = keyOfNode.get(target);
      const [size] = borderBoxSize;
      if (key !== undefined && size) {
        measure(key, { width: size.inlineSize, height: size.blockSize });
      }
    }
    onResize();
  });

  function observeRow(key: RowKey, node: Element): () => void {
    keyOfNode.set(node, key);
    observer.observe(node);
    return () => {
      observer.unobserve(node);
      if (node.contains(document.activeElement)) {
        queueMicrotask(() => document.activeElement === document.body && takeFocus());
      }
    };
  }

  return { observer, observeRow };
}
