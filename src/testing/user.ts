import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList, Modal, RefreshControl } from 'react-native';

import { perform, wait } from './time';

/** A name that the user sees or hears, or an element found with `screen`. */
type Target = string | RegExp | ReturnType<typeof screen.getByRole>;

const PRESSABLE_ROLES = /^(button|checkbox|link|radio|switch|tab)$/;
const DOUBLE_TAP_LOCK_MS = 600;
const SHEET_OPENING_MS = 300;

const isName = (target: Target) => typeof target === 'string' || target instanceof RegExp;

/** Presses a control, or several in the same frame, then waits: by default until a control accepts the next press. */
export async function press(target: Target | Target[], { waitMs = DOUBLE_TAP_LOCK_MS } = {}): Promise<void> {
  const controls = [target].flat().map(name => (isName(name) ? screen.getByRole(PRESSABLE_ROLES, { name }) : name));
  controls.forEach(control => fireEvent.press(control));
  await wait(waitMs);
}

/** Replaces the text of the field with this label or placeholder. */
export function typeText(field: Target, text: string): void {
  const element = isName(field) ? (screen.queryByLabelText(field) ?? screen.getByPlaceholderText(field)) : field;
  fireEvent.changeText(element, text);
}

export const pullToRefresh = () => perform(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());

/** Scrolls the outermost list to its end. */
export const scrollToEnd = () => perform(() => screen.UNSAFE_getAllByType(FlatList)[0]!.props.onEndReached());

/** Lets a bottom sheet that was just opened slide in: only a real phone reports that its modal is shown. */
export async function waitForSheet(): Promise<void> {
  fireEvent(screen.UNSAFE_getByType(Modal), 'show');
  await wait(SHEET_OPENING_MS);
}
