/*
 * Checks when the suggestion bar sends requests, which answers it shows and when it disappears.
 * `show` mounts the bar without a text and returns a function that changes the text and then
 * waits, so the waits are to be read against the bar's debounce times.
 */
import { render, screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import { getSuggestName } from '@/services/posting/postingApis';
import { getSuggestionHashtagApi } from '@/services/product/productApis';
import { backend, press, wait } from '@/testing';

import { SuggestionBar, type SuggestionType } from './SuggestionBar';

const onPressSuggest = jest.fn();

function show(typeFocus: SuggestionType) {
  render(<SuggestionBar typeFocus={typeFocus} onPressSuggest={onPressSuggest} />);
  return (text: string, waitMs: number) => {
    screen.rerender(<SuggestionBar typeFocus={typeFocus} text={text} onPressSuggest={onPressSuggest} />);
    return wait(waitMs);
  };
}

test('asks for names once per pause from three characters on, and drops a stale answer', async () => {
  const type = show('NAME');
  await type('Gh', 450);
  // Three characters are enough for a request, but 400 ms is shorter than the 450 ms debounce, so
  // the next text cancels this one.
  await type('Ghe', 400);
  await type('Ghế', 450);
  await type('Ghế g', 450);
  const [stale, current] = backend.calls(getSuggestName);
  expect(backend.calls().map(({ query }) => query.prefix)).toEqual(['Ghế', 'Ghế g']);

  // The newer request is answered first. The older answer and the later failure must both leave
  // its names in place.
  await current!.reply({ dataArray: [{ name: 'Ghế gỗ' }] });
  await stale!.reply({ dataArray: [{ name: 'Ghế nhựa' }] });
  await type('Ghế gỗ', 450);
  await backend.lastCall(getSuggestName).reply(new ApiError(601));
  expect(screen.queryByText('Ghế nhựa')).toBeNull();

  await press('Ghế gỗ');
  expect(onPressSuggest).toHaveBeenCalledWith({ name: 'Ghế gỗ' });
  expect(screen.queryByText('Gợi ý tên mặt hàng')).toBeNull();
});

test('suggests hashtags only while the last word is one', async () => {
  backend.on(getSuggestionHashtagApi, { dataArray: [{ hashTag: '#thanhly' }] });
  const type = show('HASH_TAG');
  await type('Còn mới\n#', 100);
  expect(screen.getByText('#thanhly')).toBeOnTheScreen();
  // The trailing space makes the last word empty, so the row clears without a second request.
  await type('Còn mới\n# ', 100);
  expect(screen.queryByText('Gợi ý hash tag')).toBeNull();
  expect(backend.calls().map(({ body }) => body)).toEqual([{ keyword: '#', limit: 20, offset: 0 }]);
});
