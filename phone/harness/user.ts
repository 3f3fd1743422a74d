import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';

import { NavigationServices } from '@/utils/NavigationServices';

import { launch } from './app';
import { backend } from './host';
import type { NativeView } from './nativeViews';

type Name = string | RegExp;

const POLL_MS = 100;
const DOUBLE_TAP_LOCK_MS = 600;

const justPressed = new WeakSet<NativeView>();

const visibleTexts = () =>
  screen.queryAllByText(/./).map(({ props }) => [props.children].flat().filter(isText).join(''));
const isText = (child: unknown) => typeof child === 'string' || typeof child === 'number';

/** Waits until `check` stops throwing. A failure lists the texts on the screen. */
export function eventually<Result>(check: () => Result): Promise<Result> {
  // Created now, so that its stack leads to the walk's line.
  const { stack = '' } = new Error();
  return waitFor(check, { interval: POLL_MS }).catch((error: Error) => {
    const failure = new Error(`${error.message}\n\nOn the screen: ${visibleTexts().join(' | ')}`);
    throw Object.assign(failure, { stack: stack.replace(/^.*/, () => failure.message) });
  });
}

/** For `queryBy…`: a failing `getBy…` prints the whole tree, too slow to repeat at every poll. */
function found<Element>(element: Element | null | undefined, name: Name): Element {
  if (!element) {
    throw new Error(`Not on the screen: ${name}`);
  }
  return element;
}

export const see = (text: Name) => eventually(() => void found(screen.queryAllByText(text)[0], text));

export const seeNo = (text: Name) => eventually(() => expect(screen.queryAllByText(text).length).toBe(0));

/** On iOS a tab is a button, whose label has a suffix after the name. */
export function seeTab(name: string): Promise<void> {
  const selectedTab = { name: new RegExp(`^${name}`), selected: true };
  return eventually(() => void found(screen.queryByRole(/^(tab|button)$/, selectedTab), `selected tab ${name}`));
}

/** Throws where the press would be dropped silently: under `pointerEvents: none`, or as a double tap. */
function pressIfTouchable(match: NativeView | null, name: Name): void {
  const element = found(match, name);
  if (justPressed.has(element)) {
    throw new Error(`Was just pressed: ${name}`);
  }
  for (let view: NativeView | null = element; view; view = view.parent) {
    if ((view.props.pointerEvents ?? StyleSheet.flatten(view.props.style)?.pointerEvents) === 'none') {
      throw new Error(`Takes no touches: ${name}`);
    }
  }
  fireEvent.press(element);
  justPressed.add(element);
  // The app's own lock begins once it has handled the press, in the next frame.
  requestAnimationFrame(() => setTimeout(() => justPressed.delete(element), DOUBLE_TAP_LOCK_MS));
}

/** Waits for an enabled button with this name, and presses it. */
export const press = (name: Name) =>
  eventually(() => pressIfTouchable(screen.queryByRole('button', { name, disabled: false }), name));

/** Presses a text or a label, for controls that aren't buttons. */
export const tap = (name: Name) =>
  eventually(() => pressIfTouchable(screen.queryByText(name) ?? screen.queryByLabelText(name), name));

/** Focuses the field with this placeholder or label, and replaces its text. */
export async function typeText(name: Name, text: string): Promise<void> {
  const field = await eventually(() =>
    found(screen.queryByPlaceholderText(name) ?? screen.queryByLabelText(name), name),
  );
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
}

/** Waits until cards show items of the backend. */
export function seeFeed(): Promise<void> {
  const names = new Set(backend.db.items.map(({ name }) => name));
  return eventually(() => expect(visibleTexts().some(text => names.has(text))).toBe(true));
}

/** Launches the app as a newcomer, and passes the slides and the permissions. */
export async function passOnboarding(): Promise<void> {
  launch();
  // The first screen shows a moment before it can navigate, and a press would be lost then.
  await eventually(() => expect(NavigationServices.getCurrentRoute()).toBeDefined());
  await press('Bắt đầu sử dụng');
  await tap('Vị trí hiện tại của bạn');
  if (Platform.OS === 'ios') {
    await tap('Mở thông báo');
  }
  await press('Tiếp tục');
}

export async function skipTour(): Promise<void> {
  // After a picked district Android mounts the tabs again, and a press may hit the old ones.
  await eventually(() => {
    screen.queryAllByText('Xem mặt hàng').forEach(button => fireEvent.press(button));
    found(screen.queryByText('Bỏ qua'), 'Bỏ qua');
  });
  await press('Bỏ qua');
  await seeFeed();
}

/** From the first launch to the feed of Quận 1, as a guest. */
export async function enterAsGuest(): Promise<void> {
  await passOnboarding();
  await skipTour();
}

export const socialServices = Platform.OS === 'ios' ? ['Apple', 'Facebook', 'Google'] : ['Facebook', 'Google'];

/** Apple's button is a native view, which has a label but no role. */
export const pressSocial = (service: string) =>
  service === 'Apple'
    ? eventually(() => pressIfTouchable(screen.queryByLabelText(/Apple/), service))
    : press(new RegExp(service));

export async function openSignIn(): Promise<void> {
  await tap('Cá nhân');
  await tap('Đăng ký/Đăng nhập');
  // The account tab behind has a Facebook button too.
  await see('Hoặc đăng nhập bằng');
}

/** Waits for the code screen, and confirms the code that the backend has sent. */
export async function confirmCode(): Promise<void> {
  await eventually(() => found(screen.queryByLabelText('Mã xác nhận'), 'Mã xác nhận'));
  await typeText('Mã xác nhận', String(backend.outside.messages.at(-1)!.data!.code));
  await press('Xác nhận');
}

/** Signs in to a sample account, after `openSignIn`. */
export async function signIn(phoneNumber = '0900000001'): Promise<void> {
  await typeText('Email', phoneNumber);
  await press('Tiếp tục');
  await typeText('Mật khẩu', 'morvani123');
  await press('Tiếp tục');
  await see('Cài đặt tài khoản');
  await seeNo('Đăng ký/Đăng nhập');
}
