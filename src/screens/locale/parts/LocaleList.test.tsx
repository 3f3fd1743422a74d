/*
 * Checks that the list sends no new request by itself after a page has failed, and sends one once
 * the user scrolls to the end again.
 */
import { Text } from 'react-native';

import { ApiError } from '@/models/ApiError';
import { getLocaleAroundApi } from '@/services/duskleaf/locale/localeApis';
import { backend, renderScreen, scrollToEnd, simulateListLayout, toasts, wait } from '@/testing';

import { LocaleList } from './LocaleList';
import { useLocaleSearch } from './useLocaleSearch';

const Districts = () => (
  <LocaleList
    search={useLocaleSearch({})}
    heading=""
    emptyTitle=""
    renderRow={({ shortName }) => <Text>{shortName}</Text>}
  />
);

test('a failed next page is retried by scrolling, not in a loop', async () => {
  await renderScreen(<Districts />);
  const layOut = simulateListLayout(56);
  // The search is debounced by 500 ms, so the first request leaves only after this wait.
  await wait(500);
  await layOut();
  await backend.lastCall(getLocaleAroundApi).reply({
    dataArray: [{ id: 1, shortName: 'Quận 1', lat: 10.77, lng: 106.7 }],
    pageable: { limit: 1, offset: 0, last: false },
  });
  await layOut();
  await backend.lastCall(getLocaleAroundApi).reply(new ApiError(500));
  // A retry loop would show here: the count must stay at 2, the first page and the failed one.
  await layOut();
  expect(backend.calls(getLocaleAroundApi)).toHaveLength(2);
  expect(toasts()).toHaveLength(1);

  await scrollToEnd();
  expect(backend.calls(getLocaleAroundApi)).toHaveLength(3);
});
