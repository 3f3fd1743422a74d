/*
 * Tests the keyword alert screen against a fake backend, mostly through what is shown, which
 * requests were sent and which events were emitted. Replies are either registered up front or
 * given by hand, which lets a test look at the screen while a request is still open.
 */
import { screen } from '@testing-library/react-native';

import { ApiError } from '@/models/ApiError';
import {
  addKeyWord,
  addLocalSaveKey,
  getAlertKeywordsApi,
  removeKeyWord,
  removeLocalSaveKey,
} from '@/services/keywords/keywordApis';
import { backend, goBack, press, renderScreen, toasts, typeText, wait } from '@/testing';
import { emitter } from '@/utils/emitter';

import { SaveKey } from './SaveKey';

const record = { data: { keywords: ['ABC'], localeIds: [1] } };
const locales = ['Quận 1', 'Quận 3'].map((shortName, index) => ({ id: index + 1, shortName, lat: 10, lng: 106 }));
const emit = jest.spyOn(emitter, 'emit');

/**
 * The ending matches both the WATCH and the UNWATCH event, so the order between the two is checked
 * as well.
 */
const events = () => emit.mock.calls.filter(([name]) => String(name).endsWith('A_SEARCH_KEYWORD'));
/**
 * The label's prefix with its space, 'Xoá từ khoá ', is 12 characters long; the rest is the
 * keyword, including outer spaces.
 */
const shown = () => screen.queryAllByLabelText(/^Xoá từ khoá/).map(({ props }) => props.accessibilityLabel.slice(12));
const open = (keywords?: string) =>
  renderScreen(<SaveKey />, { name: 'SaveKey', params: { keywords }, state: { MyProfile: { locales } } });

async function add(keyword: string) {
  typeText('Thêm từ khoá', keyword);
  await press('Thêm');
}

test('refuses a duplicate, and shows and announces other changes before the backend answers', async () => {
  backend.on(getAlertKeywordsApi, record);
  await open('abc');
  await press('Thêm');
  expect(screen.getByText('Bạn đã có từ khoá này rồi!')).toBeOnTheScreen();

  // The trailing space makes this a different keyword from 'ABC', so it is accepted and goes to
  // the front.
  await add('abc ');
  expect(shown()).toEqual(['abc ', 'ABC']);
  await press('Xoá từ khoá ABC');
  expect(screen.getByText('Từ khoá đang lưu (1)')).toBeOnTheScreen();
  // The refused 'abc' has sent nothing; the one request belongs to 'abc '.
  expect(backend.calls(addKeyWord).map(({ body }) => body)).toEqual([{ keyword: 'abc ' }]);
  expect(events()).toEqual([
    ['WATCH_A_SEARCH_KEYWORD', { keyword: 'abc ' }],
    ['UNWATCH_A_SEARCH_KEYWORD', { keyword: 'ABC' }],
  ]);
});

test('a refused change is taken back, also when the screen has closed', async () => {
  await open();
  await backend.lastCall(getAlertKeywordsApi).reply(record);
  await add('ghế');
  await backend.lastCall(addKeyWord).reply({ responseCode: 400, responseText: 'Quá nhiều từ khoá' });
  expect(shown()).toEqual(['ABC']);
  expect(toasts()).toEqual(['Quá nhiều từ khoá']);
  expect(events().at(-1)).toEqual(['UNWATCH_A_SEARCH_KEYWORD', { keyword: 'ghế' }]);
  // One load came from opening the screen, the other from the failed change.
  expect(backend.calls(getAlertKeywordsApi)).toHaveLength(2);

  await press('Xoá từ khoá ABC');
  // The screen closes while the removal is still unanswered; its failure must nevertheless
  // announce that 'ABC' is watched again.
  await goBack();
  await backend.lastCall(removeKeyWord).reply(new ApiError(601));
  expect(events().at(-1)).toEqual(['WATCH_A_SEARCH_KEYWORD', { keyword: 'ABC' }]);
});

test('a slow load loses no change', async () => {
  await open();
  const slowLoad = backend.lastCall(getAlertKeywordsApi);
  await add('ghế');
  await backend.lastCall(addKeyWord).reply();
  await add('bàn');
  // This second load started when 'ghế' was confirmed during the first one. Its record lacks
  // 'bàn', whose request is still open, so that edit has to be laid over it. The first load's
  // older record then arrives last and must be ignored.
  await backend.lastCall(getAlertKeywordsApi).reply({ data: { keywords: ['ghế', 'ABC'] } });
  await slowLoad.reply(record);
  expect(shown()).toEqual(['bàn', 'ghế', 'ABC']);
});

test('one district always stays chosen', async () => {
  backend.on(getAlertKeywordsApi, record);
  await open();
  // With district 1 alone chosen, the first press is refused. The second adds district 2, so the
  // third may remove district 1.
  for (const district of ['Quận 1', 'Quận 3', 'Quận 1']) {
    await press(district);
  }
  expect(toasts()).toEqual(['Bạn phải chọn ít nhất 1 địa phương']);
  expect(backend.lastCall(addLocalSaveKey).body).toEqual({ localeId: 2 });
  expect(backend.calls(removeLocalSaveKey).map(({ body }) => body)).toEqual([{ localeId: 1 }]);
  expect(screen.getByRole('checkbox', { checked: true })).toHaveAccessibleName('Quận 3');
});

test('a failing load is tried three times, and then on request', async () => {
  backend.on(getAlertKeywordsApi, new ApiError(601));
  await open();
  // Long enough for both retry delays, 1 and 2 seconds, and for a fourth request to show up if
  // there were one.
  await wait(60_000);
  expect(backend.calls(getAlertKeywordsApi)).toHaveLength(3);

  backend.on(getAlertKeywordsApi, record);
  await press('Tải lại');
  expect(shown()).toEqual(['ABC']);
});
