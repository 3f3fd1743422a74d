/*
 * Walks a guest through the home feed, judging paging and sorting by the requests that reach the
 * backend rather than by the items shown. It then opens a short link that redirects to a screen of
 * the app, closes that screen, and on Android leaves the app by pressing back twice.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { FlatList, Platform } from 'react-native';

import { backend, enterAsGuest, eventually, press, see, seeFeed, seeNo } from '../harness';
import { internet } from '../native/network';
import { system } from '../native/system';

/**
 * Reads the request log anew at each call, in order of arrival, so the first entry is the initial
 * load and the last is the latest.
 */
const feedQueries = () => backend.requests.filter(({ path }) => path === '/public/product').map(({ query }) => query);

test('a guest pages and sorts the feed, follows a short link, and leaves by the back button', async () => {
  await enterAsGuest();

  // The lists may not be there on the first try, so scrolling to the end is repeated until a
  // request with an offset above 0 arrives. Every list is told, as the feed is not singled out.
  await eventually(() => {
    screen.UNSAFE_getAllByType(FlatList).forEach(list => list.props.onEndReached?.());
    expect(feedQueries().some(({ offset }) => Number(offset) > 0)).toBe(true);
  });

  // The order of the first load is the baseline. Choosing the last option has to produce a request
  // with another one.
  const { order } = feedQueries()[0]!;
  await press(/^Lọc theo/);
  await eventually(() => fireEvent.press(screen.getAllByRole('radio').at(-1)!));
  await eventually(() => expect(feedQueries().at(-1)!.order).not.toBe(order));
  await seeFeed();

  internet.set('link.morvani.example', { redirectsTo: 'https://morvani.example/gotoScreen?id=WhatNew' });
  system.openLink('https://link.morvani.example/abc');
  await press('Tiếp tục sử dụng');
  await seeNo('Tiếp tục sử dụng');

  if (Platform.OS === 'android') {
    system.pressBack();
    // The first press must not close the app.
    expect(system.hasLeftApp).toBe(false);
    // At once: the second press counts only for a moment.
    system.pressBack();
    expect(system.hasLeftApp).toBe(true);
    await see('Nhấn thêm lần nữa để thoát ứng dụng');
  }
});
