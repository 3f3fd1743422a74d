/*
 * Drives `TriggerInput` the way a user and a parent would: typing with a cursor position, choosing
 * a suggestion through the ref, and clearing. The cursor matters because the reported word is the
 * one it stands in or after.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import { press, typeText, wait } from '@/testing';

import { TriggerInput, type TriggerInputHandle } from './TriggerInput';

/**
 * Relies on the component's default placeholder.
 */
const field = () => screen.getByPlaceholderText('Nhập');

/**
 * Sends the text first and the cursor second, each as its own event. The cursor is at the end
 * unless given.
 */
function type(text: string, cursor = text.length) {
  typeText(field(), text);
  fireEvent(field(), 'selectionChange', { nativeEvent: { selection: { start: cursor, end: cursor } } });
}

test('reports the word after the debounce, and replaces it with the chosen suggestion', async () => {
  const onTriggered = jest.fn();
  const ref = createRef<TriggerInputHandle>();
  render(<TriggerInput ref={ref} trigger="#" onTriggered={onTriggered} />);

  // The cursor stops at 7, right after "#gi", so " nhé" is not part of the word. Three changes
  // without a pause must lead to one report.
  ['mua #', 'mua #g', 'mua #gi nhé'].forEach(text => type(text, Math.min(text.length, 7)));
  await wait(499);
  expect(onTriggered).not.toHaveBeenCalled();
  await wait(1);
  expect(onTriggered.mock.calls).toEqual([['#gi']]);

  // The user keeps typing before pressing the suggestion.
  type('mua #gia nhé', 8);
  await act(async () => {
    // An empty suggestion leaves the text alone and resolves with undefined.
    expect(await ref.current?.onSetTriggerdText('')).toBeUndefined();
    // Replaces "#gia", the word as it is now, and not the "#gi" that was reported.
    expect(await ref.current?.onSetTriggerdText('#giày')).toBe('mua #giày nhé');
  });
  expect(field().props.value).toBe('mua #giày nhé');
  expect(ref.current?.getText).toBe('mua #giày nhé');

  type('mua ');
  await wait(500);
  // Leaving the word is reported too, so that the parent can close its suggestions.
  expect(onTriggered).toHaveBeenLastCalledWith(undefined);
});

test('text cleared by the parent does not return with the next suggestion', async () => {
  const ref = createRef<TriggerInputHandle>();
  const { rerender } = render(<TriggerInput ref={ref} value="" />);
  type('@an');
  rerender(<TriggerInput ref={ref} value="@an" />);
  await wait(500);
  await act(async () => {
    await ref.current?.onSetTriggerdText('@An ');
  });

  // The parent first takes over the suggestion and then empties the field, as after sending a
  // message. Old text kept by the field would show up in the next result.
  rerender(<TriggerInput ref={ref} value="@An " />);
  rerender(<TriggerInput ref={ref} value="" />);
  type('', 0);
  await act(async () => {
    expect(await ref.current?.onSetTriggerdText('@Bình ')).toBe('@Bình ');
  });
});

test('the clear button shows only while focused, and reports the empty text', async () => {
  const onChangeText = jest.fn();
  const onTriggered = jest.fn();
  render(<TriggerInput showClearButton defaultValue="ghế" onChangeText={onChangeText} onTriggered={onTriggered} />);
  expect(screen.queryByRole('button')).toBeNull();

  fireEvent(field(), 'focus');
  // The wait is shorter than the 500 ms debounce, so the report has to come from the press itself.
  await press('Xoá', { waitMs: 100 });
  expect(field().props.value).toBe('');
  expect(onChangeText).toHaveBeenCalledWith('');
  expect(onTriggered).toHaveBeenCalledWith();
  expect(screen.queryByRole('button')).toBeNull();
});
