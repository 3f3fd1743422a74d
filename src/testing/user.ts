import { fireEvent, isHiddenFromAccessibility, screen } from '@testing-library/react-native';
// eslint-disable-next-line no-restricted-imports
import { FlatList, Modal, RefreshControl, ScrollView, StyleSheet } from 'react-native';

import { perform, wait } from './time';

/** A visible text or accessibility label, or an element found with `screen`. */
type Target = string | RegExp | ReturnType<typeof screen.getByRole>;

const PRESSABLE_ROLES = /^(button|checkbox|link|radio|switch|tab)$/;
const DOUBLE_TAP_LOCK_MS = 600;
const SHEET_OPENING_MS = 300;
const LIST_BATCH_MS = 100;

const isName = (target: Target) => typeof target === 'string' || target instanceof RegExp;

// The clock starts again for each test, but the app remembers the last press.
let testStart = 0;
beforeEach(() => {
  testStart += 3_600_000;
});

interface PressOptions {
  waitMs?: number;
  /** Without it the press has no place, like that of a screen reader. */
  at?: Place;
}

/** In points from the screen's top left corner. */
type Place = [x: number, y: number];

export const touchAt = ([pageX, pageY]: Place) => ({
  nativeEvent: { pageX, pageY, timestamp: testStart + performance.now() },
  persist: () => undefined,
});

/** Presses a control, or several in the same frame, then waits: by default until a control accepts the next press. */
export async function press(
  target: Target | Target[],
  { waitMs = DOUBLE_TAP_LOCK_MS, at }: PressOptions = {},
): Promise<void> {
  const controls = [target].flat().map(name => (isName(name) ? screen.getByRole(PRESSABLE_ROLES, { name }) : name));
  controls.forEach(control => fireEvent.press(control, at && touchAt(at)));
  await wait(waitMs);
}

/** Replaces the text of the field with this label or placeholder. */
export function typeText(field: Target, text: string): void {
  const element = isName(field) ? (screen.queryByLabelText(field) ?? screen.getByPlaceholderText(field)) : field;
  fireEvent.changeText(element, text);
}

export const pullToRefresh = () => perform(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());

/** The outermost list, leaving out those of hidden tabs and covered screens. */
const visibleList = () => screen.UNSAFE_getAllByType(FlatList).find(list => !isHiddenFromAccessibility(list))!;

export const scrollToEnd = () => perform(() => visibleList().props.onEndReached());

/**
 * Lays out the outermost list as a phone does, so that `FlatList` itself decides when its end is reached. The returned
 * function reports each change of the content's height until it settles. A footer without a height counts half a row.
 */
export function simulateListLayout(rowHeight: number) {
  const [width, height] = [400, 700];
  const list = () => screen.UNSAFE_getAllByType(FlatList)[0]!;
  const scrollView = () => list().findByType(ScrollView);
  function contentHeight() {
    const { data, ListFooterComponent: footer, contentContainerStyle } = list().props;
    const footerHeight = footer ? Number(StyleSheet.flatten(footer.props.style)?.height ?? rowHeight / 2) : 0;
    return Math.max(
      data.length * rowHeight + footerHeight,
      StyleSheet.flatten(contentContainerStyle)?.flexGrow ? height : 0,
    );
  }
  let reported: number | undefined;

  fireEvent(scrollView(), 'layout', { nativeEvent: { layout: { width, height } } });
  return async () => {
    await wait(LIST_BATCH_MS);
    while (reported !== contentHeight()) {
      reported = contentHeight();
      fireEvent(scrollView(), 'contentSizeChange', width, reported);
      await wait(LIST_BATCH_MS);
    }
  };
}

/** Lets a bottom sheet that was just opened slide in: only a real phone reports that its modal is shown. */
export async function waitForSheet(): Promise<void> {
  fireEvent(
    screen.UNSAFE_getAllByType(Modal).find(({ props }) => props.visible !== false)!,
    'show',
  );
  await wait(SHEET_OPENING_MS);
}
