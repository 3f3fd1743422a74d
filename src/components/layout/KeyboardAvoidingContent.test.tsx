import { fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, StyleSheet, TextInput, View } from 'react-native';

import { INSETS, perform, Providers, wait } from '@/testing';

import { KeyboardAvoidingContent } from './KeyboardAvoidingContent';
import { KeyboardPage } from './KeyboardPage';

afterEach(() => jest.restoreAllMocks());

const emitKeyboardEvent = async (event: string, screenY: number) =>
  await perform(() =>
    DeviceEventEmitter.emit(event, { duration: 0, endCoordinates: { screenY, height: 800 - screenY } }),
  );

/** Ends at the bottom of an 800 px screen. */
const layOut = (y: number) =>
  perform(() =>
    fireEvent(screen.getByTestId('form'), 'layout', {
      persist: () => undefined,
      nativeEvent: { layout: { x: 0, y, width: 414, height: 800 - y } },
    }),
  );

/** Lays the form out below a header. */
async function renderForm(fieldMargin?: number) {
  render(<KeyboardAvoidingContent testID="form" fieldMargin={fieldMargin} />);
  await layOut(56);
}

test.each([
  ['ios', 'keyboardWillShow', 'keyboardWillHide'],
  ['android', 'keyboardDidShow', 'keyboardDidHide'],
] as const)('on %s the form ends above the keyboard every time it opens', async (os, showEvent, hideEvent) => {
  jest.replaceProperty(Platform, 'OS', os);
  await renderForm();
  for (let time = 0; time < 2; time++) {
    await emitKeyboardEvent(showEvent, 500);
    expect(screen.getByTestId('form')).toHaveStyle({ paddingBottom: 300 });

    // Android reports the height without the system's bars.
    await emitKeyboardEvent(hideEvent, 750);
    expect(screen.getByTestId('form')).toHaveStyle({ paddingBottom: 0 });
  }
});

test('a page keeps clear of the home indicator, which the keyboard covers', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  render(<KeyboardPage testID="form" />, { wrapper: Providers });
  await layOut(0);
  const roomBelow = () =>
    screen
      .UNSAFE_getAllByType(View)
      .reduce((room, { props }) => room + Number(StyleSheet.flatten(props.style)?.paddingBottom ?? 0), 0);
  expect(roomBelow()).toBe(INSETS.bottom);

  await emitKeyboardEvent('keyboardWillShow', 500);
  expect(roomBelow()).toBe(300);
});

test.each([
  ['ios', 'a visible field is not scrolled', { top: 300, bottom: 400 }, undefined, undefined],
  ['ios', 'a covered field scrolls into view', { top: 450, bottom: 550 }, undefined, 166],
  ['ios', 'a field taller than the viewport is aligned to its top', { top: 200, bottom: 900 }, undefined, 200],
  ['android', 'the system scrolls to a covered field', { top: 450, bottom: 550 }, undefined, undefined],
  ['android', 'a field gets the room that the form asks for', { top: 400, bottom: 500 }, 120, 220],
] as const)('on %s, %s', async (os, _, field, fieldMargin, y) => {
  jest.replaceProperty(Platform, 'OS', os);
  const scrollTo = jest.fn();
  const scroller = { scrollTo, scrollTop: 100, getBoundingClientRect: () => ({ top: 100, bottom: 500 }) };
  jest
    .spyOn(TextInput.State, 'currentlyFocusedInput')
    .mockReturnValue({ parentElement: { parentElement: scroller }, getBoundingClientRect: () => field } as never);
  await renderForm(fieldMargin);
  await emitKeyboardEvent('keyboardDidShow', 500);
  await wait(100);
  expect(scrollTo.mock.lastCall).toEqual(y && [{ y }]);
});
